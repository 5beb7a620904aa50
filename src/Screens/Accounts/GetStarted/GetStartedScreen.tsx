import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { I18n } from '@app/Localisation/I18n'
import { IS_WEB } from '@core/Platform/Flags'
import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import { continueWithGoogleCredentialAction, logInGuestAction } from '@core/Store/Auth/AuthActions'
import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useFocusEffect } from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'
import { useCallback, useState } from 'react'
import { AccountScreen } from '../Common/AccountScreen'
import { openPrivacyPolicy, openTermsOfUse } from '../Common/openLegalPages'
import { useFinishEntry } from '../Common/useFinishEntry'
import { useSocialSignIn } from '../Common/useSocialSignIn'
import { GetStarted } from './GetStarted'
import { GuestBanner } from './GuestBanner'

export default function GetStartedScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'GetStarted'>) {
  const { returnTo, isUserAuthorized, isGuestModeLimitReached, isSharing } = route.params ?? {}
  const dispatch = useAppDispatch()
  const finishEntry = useFinishEntry(returnTo)
  const { signInWithApple, signInWithGoogle, handleOutcome } = useSocialSignIn(returnTo)
  useFocusEffect(
    useCallback(
      () =>
        GoogleSignIn.offerOneTap(credential =>
          dispatch(continueWithGoogleCredentialAction({ credential, onComplete: handleOutcome })),
        ),
      [dispatch, handleOutcome],
    ),
  )
  // After a sign-out the store still contains the old user for a moment.
  const isAuthorized = useIsUserAuthorized()
  const canContinueAsGuest = !(isUserAuthorized ?? isAuthorized)

  const [isEntering, setIsEntering] = useState(false)
  const continueAsGuest = () => {
    const onGuestComplete = (error?: Error) => {
      setIsEntering(false)
      handleOutcome(error ? { error } : { data: { isNewUser: false } })
    }
    setIsEntering(true)
    dispatch(logInGuestAction({ onComplete: onGuestComplete }))
  }
  const openSignUp = () => navigation.navigate('SignUpEmail', { returnTo })

  return (
    <AccountScreen>
      {isGuestModeLimitReached && (
        <GuestBanner title={I18n.t('GuestLimitBanner_title')} body={I18n.t('GuestLimitBanner_body')} />
      )}
      {isSharing && (
        <GuestBanner title={I18n.t('GetStartedBanner_slide1')} body={I18n.t('GetStartedBanner_cta')} />
      )}
      <GetStarted
        isLoading={isEntering}
        onContinueWithApple={signInWithApple}
        onContinueWithGoogle={signInWithGoogle}
        onContinueWithEmail={openSignUp}
        onContinueAsGuest={canContinueAsGuest ? continueAsGuest : undefined}
        onTermsOfServicePress={openTermsOfUse}
        onPrivacyPolicyPress={openPrivacyPolicy}
        signInForm={
          IS_WEB
            ? {
                onSignIn: finishEntry,
                onRequestSignUp: openSignUp,
                onRequestResetPassword: email => navigation.navigate('ResetPassword', { email }),
              }
            : undefined
        }
      />
    </AccountScreen>
  )
}
