import { selectUserExperiments } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Whether the signed-in user is among those with whom something is tried. */
export const useIsExperimentEnabled = (name: string): boolean =>
  useAppSelector(state => selectUserExperiments(state)?.[name] === 'test')
