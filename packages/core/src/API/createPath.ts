import { getQueryString, type QueryRecord } from './getQueryString'

/** A request's path with its query, if there is any value to ask for. */
export function createPath(path: string, values: QueryRecord): string {
  const query = getQueryString().stringify(values)
  return query ? `${path}?${query}` : path
}
