const ITERATOR_METHODS = 'drop every filter find flatMap forEach map reduce some take toArray'.split(' ')

/** What Node has beyond the JavaScript engine of React Native 0.86. Symbols can't be taken away. */
const MISSING = [
  'Array.fromAsync',
  'Array.prototype.toSorted',
  'ArrayBuffer.prototype.detached',
  'ArrayBuffer.prototype.maxByteLength',
  'ArrayBuffer.prototype.resizable',
  'ArrayBuffer.prototype.resize',
  'ArrayBuffer.prototype.transfer',
  'ArrayBuffer.prototype.transferToFixedLength',
  'AsyncDisposableStack',
  'Atomics',
  'DataView.prototype.getFloat16',
  'DataView.prototype.setFloat16',
  'DisposableStack',
  'FinalizationRegistry',
  'Float16Array',
  'Intl.DisplayNames',
  'Intl.DurationFormat',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
  'Intl.supportedValuesOf',
  ...ITERATOR_METHODS.map(name => `Iterator.prototype.${name}`),
  'Iterator',
  'JSON.isRawJSON',
  'JSON.rawJSON',
  'Map.groupBy',
  'Math.f16round',
  'Object.groupBy',
  'RegExp.escape',
  'RegExp.prototype.compile',
  'RegExp.prototype.unicodeSets',
  'SharedArrayBuffer',
  'Uint8Array.prototype.__proto__.toReversed',
  'Uint8Array.prototype.__proto__.toSorted',
  'Uint8Array.prototype.__proto__.with',
  'WebAssembly',
]

/** Code that uses what phones lack must fail in the journeys as well. */
export function removeMissingBuiltIns(realm: object) {
  for (const path of MISSING) {
    const names = path.split('.')
    const name = names.pop() ?? ''
    const holder = names.reduce((value: object | undefined, part) => value && Reflect.get(value, part), realm)
    if (holder) Reflect.deleteProperty(holder, name)
  }
}
