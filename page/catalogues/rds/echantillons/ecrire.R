# Writes the samples beside it: Rscript ecrire.R
liste <- list(nombre = 1.5, texte = "\u00e9t\u00e9", entiers = c(1L, 2L))
saveRDS(liste, "liste.rds")
saveRDS(liste, "liste_v2.rds", version = 2)
writeBin(serialize(liste, NULL, xdr = FALSE), "liste_native.rds")
saveRDS(liste, "liste_xz.rds", compress = "xz")
saveRDS(liste, "liste_bzip2.rds", compress = "bzip2")
saveRDS(liste, "liste_ascii.rds", ascii = TRUE)
save(liste, file = "espace.RData")

latin1 <- "caf\xe9"
Encoding(latin1) <- "latin1"
saveRDS(
  list(
    logiques = c(TRUE, NA, FALSE),
    entier_na = NA_integer_,
    reels = c(0.1, NA, NaN, -Inf),
    textes = c("a", NA, latin1),
    complexe = 1+2i,
    octets = as.raw(c(0, 255)),
    facteur = factor(c("b", "a", NA)),
    dates = as.Date(c("2022-01-08", "1969-12-31", NA)),
    instant = as.POSIXct(1.5e9, origin = "1970-01-01", tz = "UTC"),
    rien = NULL,
    symbole = as.name("x"),
    cellules = pairlist(a = 1, b = "deux"),
    sans_noms = list(1, list()),
    tableau = data.frame(x = 1:2, y = c("a", "b")),
    suite = 1:5,
    suite_reelle = as.numeric(1:3),
    differe = as.character(c(100000, 123456, 0.1, 1e-4, 1 / 3, 0.1 + 0.2, 1e15, 1e-21)),
    differe_entier = as.character(1:3),
    enveloppe = .Internal(wrap_meta(c("a", "b"), TRUE, TRUE))
  ),
  "valeurs.rds"
)

# what this reader refuses: with and without compiled code, and two environments
fonction <- function(x) x + 1
saveRDS(list(f = fonction), "fonction.rds")
saveRDS(list(f = compiler::cmpfun(fonction)), "fonction_compilee.rds")
saveRDS(list(e = globalenv()), "environnement.rds")
saveRDS(list(e = new.env()), "environnement_anonyme.rds")
saveRDS(data.frame(x = 1:10000000), "tableau_geant.rds")

# personal sheets as the previous edition kept them
fiche <- function(id, nom, ...) {
  list(
    id = id, nom = nom, type = "Tambour rotatif", operations = c("lavage", "triage"), silhouette = "tambour",
    constructeurs = "Atelier du port", capacite = c(200, 1500), unite = "kg/h", perte = c(NA, 2, NA),
    energie = NA_real_, eau = 800, puissance = 3, mode = "continu", trs = 0.85, matiere = "racines",
    granulo = NA_character_, temperature = NULL, encombrement = c(2, 1, 1.5), cout = c(4000, NA),
    motscles = c("manioc", "occasion"), objectifs = character(0), perso = TRUE, cree_le = "2024-06-14", ...
  )
}
saveRDS(
  list(
    format = "ZarvelProcessAppareils", version = 1L, ecrit_le = "2024-06-14 10:20:30",
    fiches = list(fiche("perso_laveuse", "Laveuse du port"), fiche("perso_ancienne", "Ancienne", unite = "t/h"))
  ),
  "appareils.rds"
)
