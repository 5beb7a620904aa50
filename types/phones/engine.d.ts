/** What the JavaScript of phones has beyond ES2022 and the types of React Native, as far as the app uses it. */

interface NewerArray<Item> {
  findLast<Found extends Item>(check: (item: Item, index: number) => item is Found): Found | undefined
  findLast(check: (item: Item, index: number) => unknown): Item | undefined
  findLastIndex(check: (item: Item, index: number) => unknown): number
  toSpliced(start: number, skipped?: number, ...added: Item[]): Item[]
}
interface Array<T> extends NewerArray<T> {}
interface ReadonlyArray<T> extends NewerArray<T> {}

declare function atob(data: string): string
declare function btoa(data: string): string
declare function queueMicrotask(callback: () => void): void
declare function structuredClone<Value>(value: Value): Value
declare namespace AbortSignal {
  function timeout(milliseconds: number): AbortSignal
}
declare const performance: { now(): number }

declare class TextEncoder {
  encode(text: string): Uint8Array<ArrayBuffer>
}
/** Knows no other encoding than UTF-8. */
declare class TextDecoder {
  constructor(encoding?: 'utf-8', options?: { fatal?: boolean })
  decode(bytes: Uint8Array): string
}
