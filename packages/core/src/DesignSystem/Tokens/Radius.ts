/** Corner radii, in points. `Full` makes a pill or a circle. */
export enum Radius {
  None = 0,
  XXS = 2,
  XS = 4,
  S = 8,
  M = 12,
  L = 16,
  LVariant = 20,
  XL = 24,
  XLVariant = 28,
  XXL = 32,
  Full = 1000,
}
