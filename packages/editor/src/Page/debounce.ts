/** Runs the callback once no call has come for a while, with the latest arguments. */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, delay = 1000) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...args: Args) => {
    clearTimeout(timer)
    timer = setTimeout(() => callback(...args), delay)
  }
}
