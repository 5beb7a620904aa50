import { reloadApp } from '@core/Platform/AppRestart'
import { LogError } from '@core/Services/CrashReporting/Log'

type PreRestartStep = () => Promise<unknown>

const steps: PreRestartStep[] = []

/** Adds a step that runs before each restart. If it fails, the app restarts anyway. */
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

/** Restarts the whole app. */
export function restartApp() {
  Promise.all(steps.map(runStep)).then(reloadApp).catch(LogError)
}
