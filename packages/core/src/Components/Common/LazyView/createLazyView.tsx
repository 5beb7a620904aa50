import { LogWarn } from '@core/Services/CrashReporting/Log'
import { Component, type ComponentType, createElement, type LazyExoticComponent, lazy } from 'react'
import { LoadingError } from '../LoadingError/LoadingError'

/** The code of a view did not arrive, most often for want of a connection. */
class CodeLoadError extends Error {}

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>
type Source<Props> = { view: LazyExoticComponent<ComponentType<Props>>; renew: () => void }

function createSource<Props extends object>(load: Load<Props>): Source<Props> {
  const createView = () =>
    lazy(() =>
      load().catch(cause => {
        LogWarn(cause)
        throw new CodeLoadError('The code of a view could not be loaded', { cause })
      }),
    )
  const source = {
    view: createView(),
    renew: () => {
      source.view = createView()
    },
  }
  return source
}

type BoundaryProps<Props> = { source: Source<Props>; viewProps: Props }

class LazyView<Props extends object> extends Component<BoundaryProps<Props>, { error?: unknown }> {
  override state: { error?: unknown } = {}

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  private readonly tryAgain = () => {
    this.props.source.renew()
    this.setState({ error: undefined })
  }

  override render() {
    const { error } = this.state
    if (error === undefined) return createElement(this.props.source.view, this.props.viewProps)
    // Faults of the view itself are not for this boundary.
    if (!(error instanceof CodeLoadError)) throw error
    return <LoadingError onTryAgain={this.tryAgain} />
  }
}

/**
 * A view whose code loads when it is first shown. As `lazy` of React, which remembers a failure for good and leaves it
 * to take the whole app down; here the place of the view says what is wrong and offers to try again.
 */
export function createLazyView<Props extends object>(load: Load<Props>): ComponentType<Props> {
  const source = createSource(load)
  return props => <LazyView source={source} viewProps={props} />
}
