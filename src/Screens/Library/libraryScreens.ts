/** A single file, since code shared by several files would be part of the first load. */
export { LibraryDeckFeedbackScreen } from './LibraryDeckFeedbackScreen'
export { LibraryDeckNotesScreen } from './LibraryDeckNotesScreen'
export { LibraryDeckPreviewScreen } from './LibraryDeckPreviewScreen'
export { LibraryDeckRatingsAndReviewsScreen } from './LibraryDeckRatingsAndReviewsScreen'
export { LibraryDeckReviewScreen } from './LibraryDeckReviewScreen'
export { LibraryDecksByCategoryScreen } from './LibraryDecksByCategoryScreen'
export { SharedDeckNotesScreen } from './SharedDeckNotesScreen'
export { SharedDeckPreviewScreen } from './SharedDeckPreviewScreen'
