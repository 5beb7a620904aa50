import type { ServiceApp } from '../Server/ServiceContext.ts'
import { registerPasswordRoutes } from './passwordRoutes.ts'
import { registerProfileRoutes } from './profileRoutes.ts'
import { registerRestoreRoutes } from './restoreRoutes.ts'
import { registerSignInRoutes } from './signInRoutes.ts'

export function registerAccountRoutes(api: ServiceApp) {
  registerSignInRoutes(api)
  registerPasswordRoutes(api)
  registerRestoreRoutes(api)
  registerProfileRoutes(api)
}
