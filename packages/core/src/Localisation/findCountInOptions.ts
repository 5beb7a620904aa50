/** The only number among the values, whatever its name. It decides the plural form. */
export function findCountInOptions(options: Readonly<Record<string, unknown>>): number | undefined {
  const numbers = Object.values(options).filter(value => typeof value === 'number')
  if (numbers.length > 1) throw new Error('Multiple numeric values found in options')
  return numbers[0]
}
