import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { createLateAppearance } from '@core/DesignSystem/Loaders/createLateAppearance'
import { reloadOutdatedPage } from '@core/Platform/AppRestart'
import { MotionView } from '@core/Platform/MotionView'
import { LogWarn } from '@core/Services/CrashReporting/Log'
import { type ComponentType, createElement, useEffect, useState } from 'react'
import { LoadingError } from '../LoadingError/LoadingError'

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>
type Source<Props> = {
  load: Load<Props>
  /** Once it is here. */
  view?: ComponentType<Props>
}

type LazyViewProps<Props> = { source: Source<Props>; viewProps: Props }

/** Most views have been fetched before, and come at once. */
const APPEARANCE = createLateAppearance(200)

function LazyView<Props extends object>({ source, viewProps }: LazyViewProps<Props>) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(source.view ? 'loaded' : 'loading')
  useEffect(() => {
    if (state !== 'loading') return
    source.load().then(
      module => {
        source.view = module.default
        setState('loaded')
      },
      async error => {
        LogWarn(error)
        // Whoever is asked about unsaved changes may stay.
        await reloadOutdatedPage().catch(LogWarn)
        setState('failed')
      },
    )
  }, [state, source])

  if (source.view) return createElement(source.view, viewProps)
  if (state === 'failed') return <LoadingError onTryAgain={() => setState('loading')} />
  return (
    <MotionView style={[{ flex: 1 }, APPEARANCE]}>
      <CenteredActivityIndicator />
    </MotionView>
  )
}

/**
 * A view whose code loads when it is first shown. Not `lazy` of React, which remembers a failure for good and leaves it
 * to take the whole app down, and which holds back for a third of a second what has long arrived. Here the place of the
 * view says what is wrong and offers to try again.
 */
export function createLazyView<Props extends object>(load: Load<Props>): ComponentType<Props> {
  const source: Source<Props> = { load }
  return props => <LazyView source={source} viewProps={props} />
}
