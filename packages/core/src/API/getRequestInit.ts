import type { CookieContext } from '@core/Platform/Cookies/types'
import { getDefaultHeaders } from './DefaultHeaders'
import type { RequestInitParameters } from './types'

type InitWithHeaders = RequestInitParameters & { headers: Record<string, string> }

/** The init with the default headers, which the caller's own ones replace. The content is always JSON. */
export function getRequestInit(init: RequestInitParameters, context?: CookieContext): InitWithHeaders {
  const headers = { ...getDefaultHeaders(context), ...init.headers, 'Content-Type': 'application/json' }
  return { ...init, headers }
}
