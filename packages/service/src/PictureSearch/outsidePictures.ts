import { array, create, nullable, optional, string, type } from 'superstruct'
import type { ServiceSettings } from '../Server/ServiceSettings.ts'
import type { PictureSource } from './FoundPicture.ts'

/** Milliseconds. The user is looking at an empty list. */
const LONGEST_WAIT = 4000
const RESULTS = 30

const AnswerSchema = type({
  results: array(
    type({
      id: string(),
      alt_description: optional(nullable(string())),
      urls: type({ small: string(), regular: string() }),
      user: type({ username: string(), name: string(), links: type({ html: string() }) }),
    }),
  ),
})

/** Photographs of an outside service, asked with the owner's key. */
export function createOutsidePictures({
  address,
  key,
}: NonNullable<ServiceSettings['pictureSource']>): PictureSource {
  async function ask(path: string): Promise<unknown> {
    const answer = await fetch(`${address}/${path}`, {
      headers: { Authorization: `Client-ID ${key}`, 'Accept-Version': 'v1' },
      signal: AbortSignal.timeout(LONGEST_WAIT),
    })
    if (!answer.ok) throw new Error(`The picture service answered ${answer.status}`)
    return answer.json()
  }

  return {
    async search(query) {
      const search = new URLSearchParams({ query, per_page: String(RESULTS), content_filter: 'high' })
      const { results } = create(await ask(`search/photos?${search}`), AnswerSchema)
      return results.map(({ id, alt_description, urls, user }) => ({
        id,
        description: alt_description ?? undefined,
        preview: urls.small,
        url: urls.regular,
        author: { username: user.username, link: user.links.html, fullName: user.name },
      }))
    },
    async reportUse(id) {
      await ask(`photos/${encodeURIComponent(id)}/download`)
    },
  }
}
