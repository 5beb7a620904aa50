/** SQLite's number for it. */
const FULL = 13

/** There may be room again later, so what fails of it is worth another try. */
export function checkIsDiskFull(error: unknown): boolean {
  const { code, errcode } = Object(error)
  return code === 'ENOSPC' || errcode === FULL
}
