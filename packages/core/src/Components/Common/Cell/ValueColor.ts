/** The colour of the value at the right of a cell. The default is the accent colour. */
export enum ValueColor {
  default = 'default',
  gray = 'gray',
  primary = 'primary',
}
