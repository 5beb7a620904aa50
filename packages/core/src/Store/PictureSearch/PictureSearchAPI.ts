import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { SearchedImageSchema } from '@core/Models/SearchedImage'
import { array, object } from 'superstruct'

const GET = { method: 'GET' } as const
const POST = { method: 'POST' } as const

export const GetImagesByQueryAPIResponseSchema = object({ images: array(SearchedImageSchema) })

/** Requests to search for pictures by text. */
export const PictureSearchAPI = {
  getImagesByQuery: (query: string) =>
    fetchInternalAuthorized({
      path: createPath('images/suggestions', { q: query }),
      requestInit: GET,
      schema: GetImagesByQueryAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  markDownloadedImage: (imageId: string) =>
    fetchInternalAuthorized({ path: createPath('images/mark_download', { id: imageId }), requestInit: POST }),
}
