import type { ServiceContext } from './ServiceContext.ts'
import { findLanguage } from './Texts/translate.ts'

/** The app's language. Files and pages are asked for without the app's own headers, but in that of the browser or phone. */
export const getLanguage = ({ req }: ServiceContext) =>
  findLanguage(req.header('APP-LANGUAGE') ?? req.header('Accept-Language'))
