import type { ServiceApp } from '../Server/ServiceContext.ts'
import { registerProfileRoutes } from './profileRoutes.ts'
import { registerSignInRoutes } from './signInRoutes.ts'

export function registerAccountRoutes(api: ServiceApp) {
  registerSignInRoutes(api)
  registerProfileRoutes(api)
}
