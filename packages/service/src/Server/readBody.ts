import { mask, type Struct, StructError } from 'superstruct'
import { RequestError } from './RequestError.ts'
import type { ServiceContext } from './ServiceContext.ts'

/** The request's JSON, checked. Fields that the schema does not name are left out. */
export async function readBody<Data, Schema>(c: ServiceContext, schema: Struct<Data, Schema>): Promise<Data> {
  const text = await c.req.text()
  try {
    return mask(JSON.parse(text || '{}'), schema)
  } catch (error) {
    if (error instanceof SyntaxError) throw new RequestError(400, 'The request could not be read')
    if (error instanceof StructError) {
      throw new RequestError(422, 'The request could not be understood', error.message)
    }
    throw error
  }
}
