import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { restartApp } from '@core/Services/Restart/restartApp'
import { logOutAction } from '@core/Store/Auth/AuthActions'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'
import type PQueue from 'p-queue'
import { call, type SagaGenerator } from 'typed-redux-saga'
import { isAPIError } from './APIError'
import { APIStorage } from './APIStorage'
import { applyResponseHeaders } from './applyResponseHeaders'
import { createSilentError } from './handleFailure'
import { type Session, SessionIdentity } from './SessionIdentity'
import { TokenStorage } from './TokenStorage'
import type { APIResult } from './types'
import { validateCurrentToken } from './validateCurrentToken'

/** A function of a request set. */
type APIRequest<Args extends unknown[], Data> = (...args: Args) => Promise<APIResult<Data>>

/** Runs tasks one after the other. */
export type TaskQueue = Pick<PQueue, 'add'>

/** True when the answer means that the token is no longer good. */
const isUnauthorized = ({ error }: APIResult) =>
  isAPIError(error) && error.status === 401 && !error.isRefusedSignIn

const isTokenHeld = async () =>
  Boolean(StoreRegistry.getStore().getState().auth.token || (await TokenStorage.get()))

function logOutAndRestart() {
  const onComplete = () => {
    APIStorage.reset()
    restartApp()
  }
  StoreRegistry.getStore().dispatch(logOutAction({ isSystemAction: true, onComplete }))
}

/** Runs a request, in its turn when there is a queue. One that waited past its user's sign-out is not sent. */
async function run<Data>(
  request: () => Promise<APIResult<Data>>,
  queue: TaskQueue | undefined,
  session: Session,
): Promise<APIResult<Data>> {
  if (!queue) return request()
  const result = await queue.add(async () =>
    SessionIdentity.isOver(session) ? { error: createSilentError() } : request(),
  )
  if (!result) throw GenericError
  return result
}

/** After a 401: one token check, one repetition, and the end of the session if the service insists. */
async function recover<Data>(
  refused: APIResult<Data>,
  repeat: () => Promise<APIResult<Data>>,
  session: Session,
): Promise<APIResult<Data>> {
  if (!SessionIdentity.isCurrent(session) || !(await isTokenHeld())) return refused

  const check = await validateCurrentToken(session)
  if (check === 'unknown' || !SessionIdentity.isCurrent(session)) return refused

  const result = check === 'renewed' ? await repeat() : refused
  if (isUnauthorized(result) && SessionIdentity.isCurrent(session)) logOutAndRestart()
  return result
}

export async function baseCallAPIWithQueue<Args extends unknown[], Data>(
  request: APIRequest<Args, Data>,
  queue: TaskQueue | undefined,
  ...args: Args
): Promise<APIResult<Data>> {
  const session = SessionIdentity.getCurrent()
  const send = () => run(() => request(...args), queue, session)

  const first = await send()
  const result = isUnauthorized(first) ? await recover(first, send, session) : first
  // Nothing of one user's may reach the next one's screens.
  if (SessionIdentity.isOver(session)) return { error: createSilentError() }

  if (result.response && SessionIdentity.isCurrent(session)) {
    await applyResponseHeaders(result.response, session)
  }
  return result
}

/** Runs a request outside coroutines. A failure is part of the result. */
export function baseCallAPI<Args extends unknown[], Data>(request: APIRequest<Args, Data>, ...args: Args) {
  return baseCallAPIWithQueue(request, undefined, ...args)
}

export function* callAPIWithQueue<Args extends unknown[], Data>(
  request: APIRequest<Args, Data>,
  queue: TaskQueue | undefined,
  ...args: Args
): SagaGenerator<APIResult<Data>> {
  return yield* call(() => baseCallAPIWithQueue(request, queue, ...args))
}

/** The one way in which coroutines run a request: `const { response, error } = yield* callAPI(DecksAPI.load, id)`. */
export function* callAPI<Args extends unknown[], Data>(
  request: APIRequest<Args, Data>,
  ...args: Args
): SagaGenerator<APIResult<Data>> {
  return yield* callAPIWithQueue(request, undefined, ...args)
}
