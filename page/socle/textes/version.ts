/*
 * Derives the displayed version and the product title from one shared constant.
 */
import { VERSION, versionLisible } from '#commun/index.ts'

export const versionAffichee = versionLisible(VERSION)
export const titreProduit = `ZarvelProcess ${versionAffichee}`
