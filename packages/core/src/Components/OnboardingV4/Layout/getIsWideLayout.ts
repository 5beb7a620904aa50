import { ONBOARDING_V4_MOBILE_BREAKPOINT } from './constants'

export const getIsWideLayout = (width: number, isTablet: boolean) =>
  isTablet || width > ONBOARDING_V4_MOBILE_BREAKPOINT
