import { reloadApp } from '@core/Platform/AppRestart'
import { LogError } from '@core/Services/CrashReporting/Log'

type PreRestartStep = () => Promise<unknown>

const steps: PreRestartStep[] = []

/** Adds a step that every restart runs and waits for. One that fails holds no restart up. */
export function registerPreRestartAppPromise(step: PreRestartStep) {
  steps.push(step)
}

async function runStep(step: PreRestartStep) {
  try {
    await step()
  } catch (error) {
    LogError(error, { prefix: 'Restart' })
  }
}

/** Starts the whole app anew. */
export function restartApp() {
  Promise.all(steps.map(runStep)).then(reloadApp).catch(LogError)
}
