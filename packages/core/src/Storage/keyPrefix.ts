import { KEY_PREFIX } from '@core/Platform/KeyValueStore'

export { KEY_PREFIX }

export const isPrefixedKey = (key: string) => key.includes(KEY_PREFIX)
export const prefixKey = (key: string) => (isPrefixedKey(key) ? key : KEY_PREFIX + key)
export const unprefixKey = (key: string) => key.replace(KEY_PREFIX, '')
