export enum ZIndex {
  negativeTwo = -20,
  negative = -10,
  zero = 0,
  one = 10,
  two = 20,
  three = 30,
  four = 40,
}
