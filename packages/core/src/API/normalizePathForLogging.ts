/** A path without its values, to group reports of the same request: `decks/{id}?page={param}`. */
export function normalizePathForLogging(path: string) {
  const values = path
    .split('=')
    .slice(1)
    .map(piece => piece.split('&')[0] ?? '')
  return values
    .reduce((normalized, value) => normalized.replace(value, '{param}'), path)
    .replace(/\d+/g, '{id}')
}
