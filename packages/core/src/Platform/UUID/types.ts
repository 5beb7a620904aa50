/** A new random UUID of version 4. */
export type GenerateUUID = () => string
