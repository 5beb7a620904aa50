import { baseCallAPI } from '@core/API/callAPI'
import type { APIResult } from '@core/API/types'
import { useCallback, useEffect, useRef, useState } from 'react'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from './ContentState'

type Loaded<Data> = { key: string; data?: Data; contentState: ContentState }

/**
 * Data for a single screen, without the store. It loads when the screen opens and when `key` changes. Answers for an
 * earlier key are ignored.
 *
 *     const { data: decks, contentState, reload } = useLoadedData(() => LibraryAPI.getSimilarDecks(deckId, 10), `${deckId}`)
 */
export function useLoadedData<Data>(request: () => Promise<APIResult<Data>>, key: string) {
  const [loaded, setLoaded] = useState<Loaded<Data>>({ key, contentState: LOADING_CONTENT_STATE })
  const lastLoad = useRef(0)
  const latestRequest = useRef(request)
  latestRequest.current = request

  const reload = useCallback(async () => {
    lastLoad.current += 1
    const load = lastLoad.current
    setLoaded(({ key: loadedKey, data }) => ({
      key,
      data: loadedKey === key ? data : undefined,
      contentState: LOADING_CONTENT_STATE,
    }))
    const { response, error } = await baseCallAPI(latestRequest.current)
    if (load !== lastLoad.current) return
    setLoaded(({ data }) =>
      response
        ? { key, data: response.data, contentState: SUCCESS_CONTENT_STATE }
        : { key, data, contentState: createFailedContentState(error) },
    )
  }, [key])

  useEffect(() => {
    reload()
    return () => {
      lastLoad.current += 1
    }
  }, [reload])

  const isCurrent = loaded.key === key
  return {
    data: isCurrent ? loaded.data : undefined,
    contentState: isCurrent ? loaded.contentState : LOADING_CONTENT_STATE,
    reload,
  }
}
