import type { APIResult } from '@core/API/types'

/** The half of a request's result that is there, as callbacks take it. */
export const toResult = <Data, Value = Data>(
  { response, error }: APIResult<Data>,
  getValue: (data: Data) => Value,
): { data: Value; error?: undefined } | { data?: undefined; error: Error } =>
  response ? { data: getValue(response.data) } : { error }
