import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { array, type Infer, number, string, type } from 'superstruct'

const HelpCenterGuideSchema = type({ id: number(), title: string(), url: string() })
export type HelpCenterGuide = Infer<typeof HelpCenterGuideSchema>

export const HelpCenterAPI = {
  getFeaturedGuides: () =>
    fetchInternalAuthorized({
      path: 'guides/featured',
      requestInit: { method: 'GET' },
      schema: array(HelpCenterGuideSchema),
    }),
}
