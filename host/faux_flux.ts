/** For the tests: an update feed on this machine, with an installer that only tells that it ran. */
import { createHash } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import http from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, vi } from 'vitest'

/** Leaves its arguments beside itself. */
export const INSTALLEUR = '#!/bin/sh\nprintf "%s " "$@" > "$0.fait.tmp" && mv "$0.fait.tmp" "$0.fait"\n'

export const sha512 = (texte: string) => createHash('sha512').update(texte).digest('hex')

/** Answers the requests so far; `description` changes what the feed says of the installer. */
export async function servirFlux(description: object = {}): Promise<string[]> {
  const demandes: string[] = []
  const complete = { version: '90.0.1', fichier: 'maj.sh', taille: INSTALLEUR.length, sha512: sha512(INSTALLEUR) }
  const serveur = http.createServer(({ url = '' }, reponse) => {
    demandes.push(url)
    reponse.end(url === '/flux/derniere-version.json' ? JSON.stringify({ ...complete, ...description }) : INSTALLEUR)
  })
  await new Promise<void>((resoudre) => serveur.listen(0, '127.0.0.1', resoudre))
  vi.stubEnv('ZARVEL_MAJ_FLUX', `http://127.0.0.1:${(serveur.address() as AddressInfo).port}/flux`)
  onTestFinished(() => {
    vi.unstubAllEnvs()
    serveur.close()
    serveur.closeAllConnections()
  })
  return demandes
}

/** The arguments of the installer in this folder, once it has run. */
export const argumentsInstalleur = (dossier: string) => {
  const fait = `${dossier}/maj.sh.fait`
  return expect.poll(() => existsSync(fait) && readFileSync(fait, 'utf8').trim(), { timeout: 20_000 })
}
