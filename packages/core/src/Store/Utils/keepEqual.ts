import isEqual from 'fast-deep-equal'

/**
 * What has loaded unchanged stays the same object, so that no screen draws it again. Reducers pass the `original` of
 * their draft: the draft itself takes a hundred times longer to compare.
 */
export const keepEqual = <Value>(old: Value | undefined, value: Value): Value =>
  old !== undefined && isEqual(old, value) ? old : value
