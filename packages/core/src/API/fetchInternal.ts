import type { CookieContext } from '@core/Platform/Cookies/types'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { APIError, isAPIError } from './APIError'
import { APILoggingService } from './APILoggingService'
import { getApiUrl } from './getApiUrl'
import { getErrorSimulationUrl } from './getErrorSimulationUrl'
import { getRequestInit } from './getRequestInit'
import { createSilentError, handleFailure } from './handleFailure'
import { promiseWithRetry } from './promiseWithRetry'
import { checkStatusCode, responseToAPIResponse } from './responseToAPIResponse'
import { SessionIdentity } from './SessionIdentity'
import { showServerMessage } from './showServerMessage'
import { TokenStorage } from './TokenStorage'
import type { APIResponse, APIResult, FetchConfig, RequestInitParameters, RequestParameters } from './types'

export const DefaultFetchConfig: FetchConfig = { retries: 2, timeout: 120, delayBetweenRetries: 0 }

/** An answer of the service is final. Only what never got one is tried again. */
const shouldRetry = (error: unknown) => !isAPIError(error)

/** The test service is an outside one: it gets neither the session nor what the user wrote. */
function stripSecrets({ method, headers = {} }: RequestInitParameters): RequestInitParameters {
  const { Authorization: _bearer, 'Admin-Authorization': _admin, ...harmless } = headers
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
 * Sends a request without a token. The promise never rejects: an answer or a failure is the result, after
 * the retries, reports and alerts that the request asked for.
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

/** Sends a request with the stored token, when there is one. */
export async function fetchInternalAuthorized<Data = unknown, Schema = unknown>(
  parameters: RequestParameters<Data, Schema>,
  context?: CookieContext,
): Promise<APIResult<Data>> {
  const session = SessionIdentity.getCurrent()
  const requestInit = getRequestInit(parameters.requestInit, context)
  try {
    const token = await TokenStorage.get()
    // What one user asked for must not be done to the next one's data.
    if (SessionIdentity.isOver(session)) return { error: createSilentError() }
    if (token) requestInit.headers.Authorization = `Bearer ${token}`
  } catch (error) {
    return { error: error instanceof Error ? error : new Error(String(error)) }
  }
  return fetchInternal({ ...parameters, requestInit }, context)
}
