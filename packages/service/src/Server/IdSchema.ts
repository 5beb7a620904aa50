import { define } from 'superstruct'

/** Phones send texts. In a union, each would first fail as a number, and thousands of ids can come at once. */
export const IdSchema = define<number | string>('id', id => typeof id === 'string' || typeof id === 'number')
