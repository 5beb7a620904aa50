export const median = numbers =>
  [...numbers].sort((one, other) => one - other)[Math.floor(numbers.length / 2)]
