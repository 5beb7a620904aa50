/** Distinguishes library decks from the user's own. */
export const checkIsLibraryDeck = <UserDeck extends object, LibraryDeck extends { slug: string }>(
  deck: UserDeck | LibraryDeck | undefined,
): deck is LibraryDeck => deck !== undefined && 'slug' in deck
