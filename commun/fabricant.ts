/** Where the maker can be reached. An empty setting switches off what needs it. */
export const FABRICANT = {
  /** Host that serves the updates. */
  telechargement: 'telechargement.zarvel.example',
  /** Web site with the list of current versions and the product pages. */
  site: 'www.zarvel.example',
  /** Who sends the download link of a plant server. */
  contact: 'contact@zarvel.example',
  /** Name on the certificate that signs the installers. */
  signataire: 'Zarvel Example',
}
