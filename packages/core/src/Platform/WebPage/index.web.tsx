import { createElement, useEffect, useImperativeHandle, useState } from 'react'
import type { WebPage as Contract } from './types'

const STYLE = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const

/** Browsers do not report whether a page of another site failed to load. It then shows the browser's own error. */
export const WebPage: Contract = ({ ref, url, onStart, onSuccess }) => {
  const [attempt, setAttempt] = useState(0)
  useImperativeHandle(ref, () => ({ reload: () => setAttempt(previous => previous + 1) }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt starts anew
  useEffect(onStart, [attempt])
  const sandbox = 'allow-scripts allow-forms allow-popups'
  return createElement('iframe', {
    key: attempt,
    src: url,
    title: url,
    sandbox,
    // The app's page is isolated, and would otherwise block sites that are not.
    credentialless: '',
    style: STYLE,
    onLoad: onSuccess,
  })
}
