import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'

/**
 * The card view for everything that the app shows. Study, the previews and the library all draw cards: a
 * plain import in each of them would put the card page into the first load.
 */
export const LazyCardView = createLazyView(async () => ({ default: (await import('./CardView')).CardView }))
