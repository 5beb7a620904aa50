/** Holds callbacks until something has been made ready. */
export class InitCallbackHelper {
  private isInitialized = false
  private afterInitCallbacks: (() => void)[] = []

  runAfterInit(callback: () => void) {
    if (this.isInitialized) callback()
    else this.afterInitCallbacks.push(callback)
  }

  setInitialized() {
    this.isInitialized = true
    const callbacks = this.afterInitCallbacks
    this.afterInitCallbacks = []
    for (const callback of callbacks) callback()
  }
}
