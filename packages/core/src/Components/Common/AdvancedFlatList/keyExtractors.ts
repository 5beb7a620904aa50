export const keyExtractor = (item: { id: string | number }) => String(item.id)

export const valueKeyExtractor = (option: { value: unknown }) => String(option.value)

type WithID = { id: string | number }

export const hierarchyRenderableKeyExtractor = (row: { deck: WithID }) => keyExtractor(row.deck)

/** A folder and a deck may have the same id. */
export const lightHierarchyRenderableKeyExtractor = (row: { folder?: WithID; deck?: WithID }) =>
  row.folder ? `f_${row.folder.id}` : `d_${row.deck?.id}`
