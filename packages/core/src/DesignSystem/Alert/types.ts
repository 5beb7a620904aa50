import type { VectorAnimationSource } from '@core/Platform/VectorAnimation/types'

/** As `Button` knows them. */
export type AlertButtonType = 'primary' | 'secondary' | 'destructive'

type AlertInput = {
  placeholder?: string
  defaultValue?: string
  /** Hides what is typed. */
  isSecret?: boolean
  onChange?: (text: string) => void
}

type AlertCancel = { title: string; buttonType?: AlertButtonType; onPress?: () => void }

type AlertSubmit = {
  title: string
  buttonType?: AlertButtonType
  /** Receives the text of the alert's field, if it has one. */
  onPress?: (text?: string) => void
  /** The alert stays open, with its button loading, until `done` is called. */
  onPressWithLoading?: (done: (shouldClose: boolean) => void) => void
}

/** What is shown of one alert. */
export type AlertState = {
  /** For whoever takes the alert away again. */
  id?: string
  title?: string
  body?: string
  /** A line under the body that can be pressed. */
  bodyCTA?: { text: string; onPress: () => void }
  animation?: VectorAnimationSource
  maxWidth?: number
  input?: AlertInput
  cancel?: AlertCancel
  submit?: AlertSubmit
  shouldCloseOnBackdropPress?: boolean
}

type Content = Omit<AlertState, 'cancel' | 'submit' | 'input'>

type InformationRequest = Content & { onGotItPress?: () => void }

export type ConfirmationRequest = Content & {
  submit: Omit<AlertSubmit, 'buttonType'>
  cancelButtonTitle?: string
  onCancel?: () => void
  isCancelHidden?: boolean
}

type PromptRequest = Omit<ConfirmationRequest, 'isCancelHidden'> & { input: AlertInput }

/** What can be asked for at any time, also before there is anything to show it. */
export type AlertMethods = {
  /** An information with one button. */
  show(request: InformationRequest): void
  /** Shows nothing for an error without a message: the user has been told already. */
  showError(error: unknown, onGotItPress?: () => void): void
  showSomethingWrong(onGotItPress?: () => void): void
  confirm(request: ConfirmationRequest): void
  confirmDestructive(request: ConfirmationRequest): void
  confirmSecondary(request: ConfirmationRequest): void
  prompt(request: PromptRequest): void
  serverIsDown(options?: { isCancelable?: boolean; isMaintenance?: boolean }): void
  /** Stays until another alert replaces it or `closeActiveAlert` is called. */
  serverNonCancelableMessage(title: string, body: string): void
}

export type AlertHostMethods = AlertMethods & {
  /** With an id, only the alert of that id. That of a maintenance needs it. */
  closeActiveAlert(id?: string): void
}

export type AlertEvent = 'onShow' | 'onClose'
