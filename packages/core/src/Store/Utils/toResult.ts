import type { APIResult } from '@core/API/types'
import type { Result } from './Completion'

/** The half of a request's result that is there, as callbacks take it. */
export const toResult = <Data, Value = Data>(
  { response, error }: APIResult<Data>,
  getValue: (data: Data) => Value,
): Result<Value> => (response ? { data: getValue(response.data) } : { error })
