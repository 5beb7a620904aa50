import { getListContent } from './getListContent'

function getShown(
  state: 'notStarted' | 'loading' | 'success' | 'failed',
  options: Partial<Parameters<typeof getListContent>[0]> = {},
) {
  const content = getListContent({
    state,
    isEmpty: true,
    isLoadingMore: false,
    isConnected: true,
    hasSkeleton: false,
    allowRenderEmpty: true,
    ...options,
  })
  return [
    content.rows === 'skeletons' && 'skeletons',
    content.isSpinnerVisible && 'spinner',
    content.isErrorVisible && 'error',
    content.isPlaceholderVisible && 'placeholder',
  ].filter(Boolean)
}

const items = { isEmpty: false }
const skeleton = { hasSkeleton: true }

it.each([
  ['notStarted', {}, []],
  ['loading', skeleton, ['skeletons']],
  ['loading', { ...skeleton, isConnected: false }, []],
  ['loading', {}, ['spinner']],
  ['loading', { isConnected: false }, ['spinner']],
  ['loading', items, ['spinner']],
  ['loading', { ...items, ...skeleton }, ['spinner']],
  ['loading', { ...skeleton, isLoadingMore: true }, []],
  ['success', {}, ['placeholder']],
  ['success', items, []],
  ['failed', {}, ['error']],
  ['failed', items, []],
  ['success', { allowRenderEmpty: false }, []],
  ['failed', { allowRenderEmpty: false }, []],
] as const)('%s with %j shows %j', (state, options, shown) => {
  expect(getShown(state, options)).toEqual(shown)
})
