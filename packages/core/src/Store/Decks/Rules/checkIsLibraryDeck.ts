/** Tells a deck of the public library from one of the user's own. */
export const checkIsLibraryDeck = <UserDeck extends object, LibraryDeck extends { slug: string }>(
  deck: UserDeck | LibraryDeck | undefined,
): deck is LibraryDeck => deck !== undefined && 'slug' in deck
