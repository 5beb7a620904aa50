/** One file for all of them: what several files share would be loaded at the start. */
export { LibraryDeckFeedbackScreen } from './LibraryDeckFeedbackScreen'
export { LibraryDeckNotesScreen } from './LibraryDeckNotesScreen'
export { LibraryDeckPreviewScreen } from './LibraryDeckPreviewScreen'
export { LibraryDeckRatingsAndReviewsScreen } from './LibraryDeckRatingsAndReviewsScreen'
export { LibraryDeckReviewScreen } from './LibraryDeckReviewScreen'
export { LibraryDecksByCategoryScreen } from './LibraryDecksByCategoryScreen'
export { SharedDeckNotesScreen } from './SharedDeckNotesScreen'
export { SharedDeckPreviewScreen } from './SharedDeckPreviewScreen'
