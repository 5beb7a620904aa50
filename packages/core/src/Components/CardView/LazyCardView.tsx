import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'

/**
 * The card view for previews and the library. Loaded on demand, so that the card page is not part of the first
 * load.
 */
export const LazyCardView = createLazyView(async () => ({ default: (await import('./CardView')).CardView }))
