import { registerAccountRoutes } from '../Accounts/accountRoutes.ts'
import type { ServiceApp } from './ServiceContext.ts'

/** A feature joins with one line. Fixed paths ("decks/polling") are registered before "decks/:id". */
export const ROUTES: readonly ((api: ServiceApp) => void)[] = [registerAccountRoutes]
