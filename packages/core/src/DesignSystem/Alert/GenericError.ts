import { CoreI18n } from '@core/Localisation/CoreI18n'

/** Stands for "something went wrong", wherever nothing better is known. */
export const GenericError = new Error()

// Read when it is shown: the user's language is not there yet when this file loads.
Object.defineProperty(GenericError, 'message', { get: () => CoreI18n.t('Errors_SomethingWentWrong') })
