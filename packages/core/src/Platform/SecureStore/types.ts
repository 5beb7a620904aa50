/** Keeps small secrets, encrypted by the operating system if it can. */
export type SecureStore = {
  getItem(name: string): Promise<string | null>
  setItem(name: string, value: string): Promise<void>
  deleteItem(name: string): Promise<void>
}
