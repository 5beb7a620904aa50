import type { TranslationOf } from '@core/Localisation/types'
import type { Feedback as English } from '../en/Feedback'

export const Feedback = {
  AppRatingBulletin_FeedbackForm_Button_Cancel: 'Cancelar',
  AppRatingBulletin_FeedbackForm_Button_Submit: 'Enviar',
  AppRatingBulletin_FeedbackForm_Description: '¡Tu opinión nos ayuda a mejorar Tavo!',
  AppRatingBulletin_FeedbackForm_Title: '¿Qué podemos mejorar? ✏️',
  AppRatingBulletin_Gate_Button_Dislike: '🤔 No sé',
  AppRatingBulletin_Gate_Button_Like: '👍 ¡Genial!',
  AppRatingBulletin_Gate_CumulativeLearn_Title: '¡{{n}} lecciones completadas!\n¿Qué te parecieron?',
  AppRatingBulletin_Gate_FirstLearn_Title: '¡Primera lección completada!\n¿Qué te pareció?',
  RageShakeBulletin_Body: 'Tu opinión nos ayuda a mejorar {{appName}}.',
  RageShakeBulletin_ReportProblem: 'Informar de un problema',
  RageShakeBulletin_SwitchCell_Subtitle: 'Desactívalo si no lo quieres usar',
  RageShakeBulletin_SwitchCell_Title: 'Agita el teléfono para informar de un problema',
  RageShakeBulletin_Title: '¿Algo salió mal?',
  RateUsBulletin_Buttons_ALot: '¡Mucho!',
  RateUsBulletin_Buttons_ItsOk: 'Está bien',
  RateUsBulletin_Buttons_LoveIt: '¡Me encanta!',
  RateUsBulletin_Buttons_NotAtAll: 'Nada',
  RateUsBulletin_Subtitle: 'Cuéntanos tu experiencia con {{appName}}',
  RateUsBulletin_TextInputPlaceholder: 'Cuéntanos qué te gustó y qué no...',
  RateUsBulletin_Title: '¿Te gusta la app?',
  RateUsBulletin_cta: 'Enviar opinión',
} satisfies TranslationOf<typeof English>
