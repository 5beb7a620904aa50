/** SQLite's numbers for it: for the database, and for the small file beside an open one. */
const FULL = [13, 4874]

/** There may be room again later, so what fails of it is worth another try. */
export function checkIsDiskFull(error: unknown): boolean {
  const { code, errcode, cause } = Object(error)
  return code === 'ENOSPC' || FULL.includes(errcode) || (cause !== undefined && checkIsDiskFull(cause))
}
