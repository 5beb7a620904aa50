import type { Middleware } from '@reduxjs/toolkit'
import { reportSessionMiddleware } from './Auth/reportSessionMiddleware'

/** They run after the reducers and before the coroutines see an action. */
export const FEATURE_MIDDLEWARES: Middleware[] = [reportSessionMiddleware]
