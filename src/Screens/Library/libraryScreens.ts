/** A single file, since several could each contain a copy of the code that these screens share. */
export { LibraryDeckFeedbackScreen } from './LibraryDeckFeedbackScreen'
export { LibraryDeckNotesScreen } from './LibraryDeckNotesScreen'
export { LibraryDeckPreviewScreen } from './LibraryDeckPreviewScreen'
export { LibraryDeckRatingsAndReviewsScreen } from './LibraryDeckRatingsAndReviewsScreen'
export { LibraryDeckReviewScreen } from './LibraryDeckReviewScreen'
export { LibraryDecksByCategoryScreen } from './LibraryDecksByCategoryScreen'
export { SharedDeckNotesScreen } from './SharedDeckNotesScreen'
export { SharedDeckPreviewScreen } from './SharedDeckPreviewScreen'
