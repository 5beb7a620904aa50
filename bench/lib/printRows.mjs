const format = value => (value < 10 ? value.toFixed(1) : value.toFixed(0))

/** Prints one line for each row. The ratio is between two values of one run, so it is similar on every machine. */
export function printRows(rows) {
  const lines = rows.map(({ name, value, unit, aim, base, of }) => [
    name,
    `${format(value)} ${unit}`,
    aim === undefined ? '' : `${value <= aim ? '✓' : '✗'} ${aim}`,
    base ? `${format(value / base)} × ${of}` : '',
  ])
  const table = [['', 'Measured', 'Aim', 'Ratio'], ...lines]
  const widths = [0, 1, 2, 3].map(column => Math.max(...table.map(line => line[column].length)))
  for (const line of table) {
    console.log(
      line
        .map((cell, column) => cell.padEnd(widths[column]))
        .join('   ')
        .trimEnd(),
    )
  }
}
