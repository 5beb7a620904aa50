import type { ContentState } from '@core/Store/Utils/ContentState'

type Input = {
  state: ContentState['state']
  isEmpty: boolean
  isLoadingMore: boolean
  isConnected: boolean
  hasSkeleton: boolean
  allowRenderEmpty: boolean
}

/** What a list shows beside its header and footer, from how far its data has come. */
export function getListContent(input: Input) {
  const { state, isEmpty, isLoadingMore, hasSkeleton } = input
  const isFirstLoad = state === 'loading' && !isLoadingMore
  const canShowPlaceholder = isEmpty && input.allowRenderEmpty
  return {
    rows: isFirstLoad && isEmpty && hasSkeleton && input.isConnected ? 'skeletons' : 'items',
    /** Slides in over the items. Skeletons say by themselves that something is loading. */
    isSpinnerVisible: isFirstLoad && !(isEmpty && hasSkeleton),
    isErrorVisible: canShowPlaceholder && state === 'failed',
    isPlaceholderVisible: canShowPlaceholder && state === 'success',
  } as const
}
