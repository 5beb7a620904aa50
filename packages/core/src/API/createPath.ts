type QueryValue = string | number | boolean | readonly (string | number)[] | null | undefined
export type QueryRecord = Record<string, QueryValue>

/** What is not set is left out, and a list is one value. */
const stringify = (record: QueryRecord): string =>
  Object.entries(record)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')

/** The encoder for what follows "?" in a request's path. */
export const getQueryString = () => ({ stringify })

/** A request's path with its query, if there is any value to ask for. */
export function createPath(path: string, values: QueryRecord): string {
  const query = getQueryString().stringify(values)
  return query ? `${path}?${query}` : path
}
