/** Of the value at the right of a cell; the default is the accent. */
export enum ValueColor {
  default = 'default',
  gray = 'gray',
  primary = 'primary',
}
