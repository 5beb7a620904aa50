import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { toError } from '@core/API/handleFailure'
import { withBody } from '@core/API/withBody'
import { getBase64FromAnyFile } from '@core/Services/Files/getBase64FromAnyFile'
import { array, type Infer, number, type } from 'superstruct'

/** In fractions of the picture's width and height. */
const IORectSchema = type({ x: number(), y: number(), width: number(), height: number() })
export type IORect = Infer<typeof IORectSchema>

const AIImageOcclusionAPIResponseSchema = type({ rects: array(IORectSchema) })

const DATA_URI_PREFIX = /^data:[^,]*,/

export const ImageOcclusionAPI = {
  /** Detects the labels of a picture, given by its address, as a picked file or as a data URI. */
  async detectMasks(image: string) {
    let base64: string
    try {
      base64 = await getBase64FromAnyFile({ uri: image })
    } catch (error) {
      return { error: toError(error) }
    }
    return fetchInternalAuthorized({
      path: 'ai/image_occlusion',
      requestInit: withBody('POST', { base64: base64.replace(DATA_URI_PREFIX, '') }),
      schema: AIImageOcclusionAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    })
  },
}
