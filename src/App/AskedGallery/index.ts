import type { ComponentType } from 'react'

/** Phones have no address that could ask for the gallery. */
export const AskedGallery: ComponentType | undefined = undefined
