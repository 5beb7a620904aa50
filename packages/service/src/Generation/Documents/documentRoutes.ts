import { bodyLimit } from 'hono/body-limit'
import { identifyUser } from '../../Accounts/identifyUser.ts'
import { getUser } from '../../Server/getUser.ts'
import { RequestError } from '../../Server/RequestError.ts'
import type { ServiceApp } from '../../Server/ServiceContext.ts'
import { readPdf } from './readPdf.ts'

/** The app lets 50 MB through; the form around the file takes a little more. */
const LARGEST_FORM = 51 * 1024 * 1024
const PATH = '/artifacts/extract_text'

/** Stands before the limit for other requests. It keeps nothing of the file. */
export function registerDocumentRoutes(api: ServiceApp) {
  api.use(PATH, identifyUser)
  api.use(
    PATH,
    bodyLimit({
      maxSize: LARGEST_FORM,
      onError: () => {
        throw new RequestError(413, 'The file is too big')
      },
    }),
  )
  api.post(PATH, async c => {
    getUser(c)
    const form = await c.req.formData().catch(() => undefined)
    const file = form?.get('file')
    if (!(file instanceof Blob)) throw new RequestError(422, 'There is no file in this upload')
    const indices = form?.getAll('page_indices[]').map(Number)
    const { text, pagesCount, pageIndices } = await readPdf(
      new Uint8Array(await file.arrayBuffer()),
      indices?.length ? indices : undefined,
    )
    return c.json({ url: '', text, pages_count: pagesCount, extracted_page_indices: pageIndices })
  })
}
