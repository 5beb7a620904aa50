/** The response headers that the app uses. */
export const APIHeader = {
  refetchDeckIds: 'refetch_deck_ids',
  xUserToken: 'x-user-token',
  xUserExperiments: 'x-user-experiments',
} as const

/** The response headers, with names in lower case. */
export function getHTTPHeaders({ headers }: Response): Record<string, string> {
  const record: Record<string, string> = {}
  headers.forEach((value, name) => {
    record[name.toLowerCase()] = value
  })
  return record
}
