import type { ContentState } from '@core/Store/Utils/ContentState'

type Input = {
  state: ContentState['state']
  isEmpty: boolean
  isLoadingMore: boolean
  isConnected: boolean
  hasSkeleton: boolean
  allowRenderEmpty: boolean
}

/** What a list shows beside its rows, header and footer, by the loading state of its data. */
export function getListContent(input: Input) {
  const { state, isEmpty, isLoadingMore, hasSkeleton } = input
  const isFirstLoad = state === 'loading' && !isLoadingMore
  const canShowPlaceholder = isEmpty && input.allowRenderEmpty
  return {
    rows: isFirstLoad && isEmpty && hasSkeleton && input.isConnected ? 'skeletons' : 'items',
    /** The spinner slides in over existing items. Skeletons already show that data is loading. */
    isSpinnerVisible: isFirstLoad && !(isEmpty && hasSkeleton),
    isErrorVisible: canShowPlaceholder && state === 'failed',
    isPlaceholderVisible: canShowPlaceholder && state === 'success',
  } as const
}
