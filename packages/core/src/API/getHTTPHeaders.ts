/** Headers of an answer that the app acts upon. */
export const APIHeader = {
  refetchDeckIds: 'refetch_deck_ids',
  xUserToken: 'x-user-token',
  xUserExperiments: 'x-user-experiments',
} as const

/** The headers of an answer, names in lower case. */
export function getHTTPHeaders({ headers }: Response): Record<string, string> {
  const record: Record<string, string> = {}
  headers.forEach((value, name) => {
    record[name.toLowerCase()] = value
  })
  return record
}
