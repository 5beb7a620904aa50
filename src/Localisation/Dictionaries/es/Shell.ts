import type { TranslationOf } from '@core/Localisation/types'
import type { Shell as English } from '../en/Shell'

export const Shell = {
  Common_Update: 'Actualizar',
  Errors_UpdateRequiredSubtitle: 'Hay una nueva versión de {{appName}}. Actualiza la app para continuar.',
  Errors_UpdateRequiredTitle: 'Actualización necesaria',
  Library_banner_subtitle: 'Explora los mazos de la comunidad',
  Library_banner_title: 'Biblioteca de mazos de {{appName}}',
  LocalPushNotificationOneSubtitle: '¡Empecemos! En la biblioteca te esperan mazos ya hechos.',
  LocalPushNotificationOneTitle: '¿Buscas algo en concreto? 🧐',
  LocalPushNotificationTwoSubtitle: 'Estudia tus tarjetas y sigue mejorando',
  LocalPushNotificationTwoTitle: '¡Todo comienzo es emocionante! 🤩',
  NoConnection_title: 'Estás sin conexión',
  ScreenTitles_Activity: 'Actividad',
  ScreenTitles_AppIcon: 'Icono de la app',
  ScreenTitles_Appearance: 'Apariencia',
  ScreenTitles_DeckShareSettings: 'Opciones para compartir',
  ScreenTitles_Decks: 'Inicio',
  ScreenTitles_Library: 'Biblioteca',
  ScreenTitles_Settings: 'Configuración',
  ScreenTitles_WhatsNew: 'Novedades',
} satisfies TranslationOf<typeof English>
