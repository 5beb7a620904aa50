import { CoreI18n } from '@core/Localisation/CoreI18n'

/** Stands for "something went wrong", wherever nothing better is known. */
export const GenericError = new Error(CoreI18n.t('Errors_SomethingWentWrong'))
