/** The fields of a protocol buffer by number, each with its values in order: numbers, or bytes for all else. */
export type Message = Map<number, (number | Uint8Array)[]>

const VARINT = 0
const FIXED_64 = 1
const BYTES = 2
const FIXED_32 = 5

/** Reads one level; a nested message is one of its byte values. Throws a RangeError when the bytes end too early. */
export function readProtobuf(bytes: Uint8Array): Message {
  const message: Message = new Map()
  let position = 0

  const take = (length: number) => {
    const end = position + length
    if (end > bytes.length) throw new RangeError('The message ends in the middle of a field')
    const taken = bytes.subarray(position, end)
    position = end
    return taken
  }
  const readVarint = () => {
    let value = 0
    for (let factor = 1; ; factor *= 128) {
      const [byte = 0] = take(1)
      value += (byte & 127) * factor
      if (byte < 128) return value
    }
  }

  const readValue = (kind: number) => {
    switch (kind) {
      case VARINT:
        return readVarint()
      case BYTES:
        return take(readVarint())
      case FIXED_64:
        return take(8)
      case FIXED_32:
        return take(4)
      default:
        throw new RangeError(`There is no field of kind ${kind}`)
    }
  }

  while (position < bytes.length) {
    const tag = readVarint()
    const field = Math.floor(tag / 8)
    const value = readValue(tag % 8)
    const values = message.get(field)
    if (values) values.push(value)
    else message.set(field, [value])
  }
  return message
}

const decoder = new TextDecoder()

export function getText(message: Message, field: number) {
  const value = message.get(field)?.[0]
  return value instanceof Uint8Array ? decoder.decode(value) : ''
}

export function getNumber(message: Message, field: number) {
  const value = message.get(field)?.[0]
  return typeof value === 'number' ? value : 0
}

export const getMessages = (message: Message, field: number) =>
  (message.get(field) ?? []).flatMap(value => (value instanceof Uint8Array ? readProtobuf(value) : []))
