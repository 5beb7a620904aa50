/** A random UUID, version 4. */
export type GenerateUUID = () => string
