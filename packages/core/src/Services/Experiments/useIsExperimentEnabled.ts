import { selectUserExperiments } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Whether the user is in a group of an experiment. */
export const useIsExperimentEnabled = (name: string, group = 'test'): boolean =>
  useAppSelector(state => selectUserExperiments(state)?.[name] === group)
