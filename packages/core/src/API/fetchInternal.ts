import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { CookieContext } from '@core/Platform/Cookies/types'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { jwtDecode } from 'jwt-decode'
import { APIError, isAPIError } from './APIError'
import { APILoggingService } from './APILoggingService'
import { getApiUrl } from './APIStorage'
import { getDefaultHeaders } from './DefaultHeaders'
import { getErrorSimulationUrl } from './getErrorSimulationUrl'
import { createSilentError, handleFailure } from './handleFailure'
import { checkStatusCode, responseToAPIResponse } from './responseToAPIResponse'
import { SessionIdentity } from './SessionIdentity'
import { TokenStorage } from './TokenStorage'
import type { APIResponse, APIResult, FetchConfig, RequestInitParameters, RequestParameters } from './types'

const HEADER = 'show_alert'

/** Shows the message that the service may add to any successful answer. */
function showServerMessage(headers: Record<string, string>) {
  const token = headers[HEADER]
  if (!token) return
  try {
    const { title, body } = jwtDecode<{ title?: unknown; body?: unknown }>(token)
    if (typeof title !== 'string') throw new Error(`The ${HEADER} header holds no title`)
    Alert.serverNonCancelableMessage(title, typeof body === 'string' ? body : '')
  } catch (error) {
    LogError(error, { prefix: HEADER })
  }
}

type InitWithHeaders = RequestInitParameters & { headers: Record<string, string> }

/** The request's settings with the default headers, which the caller's own override. The content is always JSON. */
function getRequestInit(init: RequestInitParameters, context?: CookieContext): InitWithHeaders {
  const headers = { ...getDefaultHeaders(context), ...init.headers, 'Content-Type': 'application/json' }
  return { ...init, headers }
}

/** Adds the caller's stack to network errors, which have none of it. */
async function promiseErrorStackFix<Value>(promise: Promise<Value>): Promise<Value> {
  const callerStack = new Error().stack?.split('\n').slice(1).join('\n')
  try {
    return await promise
  } catch (error) {
    if (error instanceof Error) error.stack = `${error.stack}\n${callerStack}`
    throw error
  }
}

type Options = {
  /** The number of retries. */
  retries: number
  /** Milliseconds. */
  delayBetweenRetries: number
  shouldRetry: (error: unknown) => boolean
  onRetry: (retriesLeft: number) => void
}

async function attempt<Value>(step: () => Promise<Value>, options: Partial<Options>): Promise<Value> {
  const { retries = 5, delayBetweenRetries = 0, shouldRetry, onRetry } = options
  try {
    return await step()
  } catch (error) {
    if (retries <= 0 || shouldRetry?.(error) === false) throw error
    if (delayBetweenRetries > 0) await new Promise<void>(resolve => setTimeout(resolve, delayBetweenRetries))
    onRetry?.(retries - 1)
    return attempt(step, { ...options, retries: retries - 1 })
  }
}

/** Repeats a failing step until no retries are left. */
function promiseWithRetry<Value>(step: () => Promise<Value>, options: Partial<Options> = {}) {
  return promiseErrorStackFix(attempt(step, options))
}

export const DefaultFetchConfig: FetchConfig = { retries: 2, timeout: 120, delayBetweenRetries: 0 }

/** Retries only without an answer: errors of the service are final. */
const shouldRetry = (error: unknown) => !isAPIError(error)

/** The test service belongs to others, so it gets neither the session and what restores it, nor the user's data. */
function stripSecrets({ method, headers = {} }: RequestInitParameters): RequestInitParameters {
  const { Authorization: _bearer, 'Admin-Authorization': _admin, 'DEVICE-ID': _device, ...harmless } = headers
  return { method, headers: harmless }
}

async function fetchWithTimeout<Value>(
  url: string,
  init: RequestInitParameters,
  timeout: number,
  read: (response: Response) => Promise<Value>,
) {
  const controller = new AbortController()
  const timer = timeout > 0 ? setTimeout(() => controller.abort(), timeout * 1000) : undefined
  try {
    return await read(await fetch(url, { ...init, signal: controller.signal }))
  } finally {
    clearTimeout(timer)
  }
}

async function failInOfflineTest(): Promise<never> {
  const message = 'You are in offline test mode.'
  throw new APIError({ title: 'Fake network error', message, status: 400 })
}

/**
 * Sends a request without a token. Never rejects: the result is an answer or an error, after the requested retries,
 * reports and alerts.
 */
export async function fetchInternal<Data = unknown, Schema = unknown>(
  parameters: RequestParameters<Data, Schema>,
  context?: CookieContext,
): Promise<APIResult<Data>> {
  const { path, requestInit, schema } = parameters
  const { shouldShowAlertIfFailed = false, isExpectedUnauthorized = false } = parameters
  const { retries, timeout, delayBetweenRetries, maskedPath } = {
    ...DefaultFetchConfig,
    ...parameters.config,
  }
  const { method } = requestInit
  const logPath = maskedPath ?? path
  const startTime = Date.now()

  const simulationUrl = getErrorSimulationUrl(context)
  const url = simulationUrl ?? `${getApiUrl(context)}/${path}`
  const fullInit = getRequestInit(requestInit, context)
  const init = simulationUrl ? stripSecrets(fullInit) : fullInit

  const send = () =>
    fetchWithTimeout(url, init, timeout, async response =>
      responseToAPIResponse(method, logPath, await checkStatusCode(response), schema),
    )
  const onRetry = (retriesLeft: number) =>
    SentryAdapter.addBreadcrumb({
      category: 'api',
      message: 'Retrying the API request',
      level: 'info',
      data: { path: logPath, retriesLeft, timeSinceStarted: Date.now() - startTime },
    })

  const isOffline = InternetStateManager.getInstance().isOfflineTestEnabled()
  const result = await promiseWithRetry<APIResponse<Data>>(isOffline ? failInOfflineTest : send, {
    retries,
    delayBetweenRetries,
    shouldRetry,
    onRetry,
  }).then(
    (response): APIResult<Data> => ({ response }),
    (failure: unknown): APIResult<Data> => ({
      error: handleFailure(failure, {
        method,
        logPath,
        startTime,
        timeout,
        shouldShowAlertIfFailed,
        isExpectedUnauthorized,
      }),
    }),
  )

  if (result.response) showServerMessage(result.response.headers)
  APILoggingService.log({
    url: maskedPath ? url.replace(path, maskedPath) : url,
    method,
    requestHeaders: requestInit.headers,
    requestBody: requestInit.body,
    requestTimestamp: startTime,
    responseOrError: result,
  })
  return result
}

/** Sends a request with the stored token, if there is one. */
export async function fetchInternalAuthorized<Data = unknown, Schema = unknown>(
  parameters: RequestParameters<Data, Schema>,
  context?: CookieContext,
): Promise<APIResult<Data>> {
  const session = SessionIdentity.getCurrent()
  const requestInit = getRequestInit(parameters.requestInit, context)
  try {
    const token = await TokenStorage.get()
    // A request of one user must not change the next user's data.
    if (SessionIdentity.isOver(session)) return { error: createSilentError() }
    if (token) requestInit.headers.Authorization = `Bearer ${token}`
  } catch (error) {
    return { error: error instanceof Error ? error : new Error(String(error)) }
  }
  return fetchInternal({ ...parameters, requestInit }, context)
}
