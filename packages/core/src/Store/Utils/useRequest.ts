import { baseCallAPI } from '@core/API/callAPI'
import type { APIResult } from '@core/API/types'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useCallback, useState } from 'react'
import { loadingFinishedAction, loadingStartedAction } from '../Loading/LoadingSlice'
import type { Result } from './Completion'
import { useAppDispatch } from './useAppDispatch'

type Completion = Error | Result<unknown> | undefined

type ActionCreator<Payload> = ((payload: Payload) => { type: string; payload: Payload }) & { type: string }
type Answering = { onComplete?: (completion: never) => void }

type Data<Completed> = Completed extends { data: infer Given; error?: undefined } ? Given : never
type DataOf<Payload extends Answering> = Payload extends {
  onComplete?: (completion: infer Completed) => void
}
  ? Completed extends Error | undefined
    ? undefined
    : Data<Completed>
  : undefined

type Handlers<Data> = {
  /** Called first, after success and failure. */
  onEnd?: () => void
  onSuccess?: (data: Data) => void
  /** Replaces the error alert. */
  onFailure?: (error: Error) => void
}

export type RequestOptions = {
  /**
   * For what leads to another screen afterwards, which would cover what the user begins meanwhile. The global spinner
   * stays until the answer, also if the user goes back. After a long wait, the user can cancel.
   */
  isBlocking?: boolean
}

const readCompletion = (completion: Completion): Result<unknown> => {
  if (completion instanceof Error) return { error: completion }
  return completion ?? { data: undefined }
}

/**
 * Sends a request for which the user waits. Returns whether it is running, and shows an alert if it fails:
 *
 *     const [renameDeck, isRenaming] = useRequest(updateDeckAction)
 *     renameDeck({ deckId, params: { name } }, { onSuccess: onClose })
 *
 * Takes a request action, or a request function if the store does not need the answer.
 */
export function useRequest<Payload extends Answering>(
  creator: ActionCreator<Payload>,
  options?: RequestOptions,
): readonly [
  send: (payload: Omit<Payload, 'onComplete'>, handlers?: Handlers<DataOf<Payload>>) => void,
  isRunning: boolean,
]
export function useRequest<Payload, Data>(
  request: (payload: Payload) => Promise<APIResult<Data>>,
  options?: RequestOptions,
): readonly [send: (payload: Payload, handlers?: Handlers<Data>) => void, isRunning: boolean]
export function useRequest(
  source: ActionCreator<object> | ((payload: unknown) => Promise<APIResult<unknown>>),
  { isBlocking = false }: RequestOptions = {},
) {
  const dispatch = useAppDispatch()
  const [runningCount, setRunningCount] = useState(0)

  const send = useCallback(
    (payload: object, { onEnd, onSuccess, onFailure = Alert.showError }: Handlers<unknown> = {}) => {
      const onComplete = (completion: Completion) => {
        if (isBlocking) dispatch(loadingFinishedAction())
        setRunningCount(count => count - 1)
        onEnd?.()
        const { data, error } = readCompletion(completion)
        if (error) onFailure(error)
        else onSuccess?.(data)
      }
      setRunningCount(count => count + 1)
      if (isBlocking) dispatch(loadingStartedAction())
      if ('type' in source) {
        dispatch(source({ ...payload, onComplete }))
      } else {
        baseCallAPI(source, payload).then(({ response, error }) =>
          onComplete(response ? { data: response.data } : error),
        )
      }
    },
    [dispatch, source, isBlocking],
  )
  return [send, runningCount > 0] as const
}
