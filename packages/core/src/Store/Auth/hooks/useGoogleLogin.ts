import { useCallback } from 'react'
import { performGoogleAuth } from '../performGoogleAuth'

type GoogleLoginResult = { cancelled: true } | { error: Error } | { data: string }

/** Opens Google's dialog on the page. The caller must send the resulting identity token to the service. */
export function useGoogleLogin(onComplete: (result: GoogleLoginResult) => void) {
  return useCallback(async () => {
    const { data, error } = await performGoogleAuth()
    if (data) onComplete({ data: data.idToken })
    else onComplete(error ? { error } : { cancelled: true })
  }, [onComplete])
}
