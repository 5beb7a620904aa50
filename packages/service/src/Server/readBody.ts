import { mask, type Struct, StructError } from 'superstruct'
import { RequestError } from './RequestError.ts'
import type { ServiceContext } from './ServiceContext.ts'

/** Characters of one text. Whoever expects longer ones says so. */
const LONGEST_TEXT = 10_000

function checkTexts(value: unknown, longest: number) {
  if (typeof value === 'string' && value.length > longest)
    throw new RequestError(422, 'This text is too long')
  if (typeof value !== 'object' || value === null) return
  for (const [name, part] of Object.entries(value)) {
    checkTexts(name, LONGEST_TEXT)
    checkTexts(part, longest)
  }
}

/** The request's JSON, checked. Fields that the schema does not name are left out. */
export async function readBody<Data, Schema>(
  c: ServiceContext,
  schema: Struct<Data, Schema>,
  longestText = LONGEST_TEXT,
): Promise<Data> {
  const text = await c.req.text()
  try {
    const data = mask(JSON.parse(text || '{}'), schema)
    checkTexts(data, longestText)
    return data
  } catch (error) {
    // Lists that are nested too deeply end in a RangeError.
    if (error instanceof SyntaxError || error instanceof RangeError) {
      throw new RequestError(400, 'The request could not be read')
    }
    if (error instanceof StructError) {
      throw new RequestError(
        422,
        'The request could not be understood',
        error.message.slice(0, LONGEST_REASON),
      )
    }
    throw error
  }
}

/** The reason quotes the value that was refused, which can be a whole file. */
const LONGEST_REASON = 500
