/**
 * For the encoding of a picture. Chromium does it while the page is idle, and in the application's window a page that
 * stands still counts as busy: each picture then waits a second and more. Animation frames give it its moments.
 */
export async function entreDeuxImages<T>(encoder: () => Promise<T>): Promise<T> {
  let attendue = 0
  const suivre = () => {
    attendue = requestAnimationFrame(suivre)
  }
  suivre()
  try {
    return await encoder()
  } finally {
    cancelAnimationFrame(attendue)
  }
}
