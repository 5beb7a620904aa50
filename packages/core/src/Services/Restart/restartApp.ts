import { reloadApp } from '@core/Platform/AppRestart'
import { LogError } from '@core/Services/CrashReporting/Log'

type PreRestartStep = () => Promise<unknown>

const steps: PreRestartStep[] = []

/** Adds a step that every restart runs and waits for. */
export function registerPreRestartAppPromise(step: PreRestartStep) {
  steps.push(step)
}

export async function resolvePreRestartAppPromises() {
  await Promise.all(steps.map(step => step()))
}

/** Starts the whole app anew. It keeps running when a step fails. */
export function restartApp() {
  resolvePreRestartAppPromises().then(reloadApp).catch(LogError)
}
