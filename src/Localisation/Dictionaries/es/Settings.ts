import type { TranslationOf } from '@core/Localisation/types'
import type { Settings as English } from '../en/Settings'

export const Settings = {
  AppIcon_Condition_Streak: 'Se desbloquea con una racha de {{streak}} días',
  AppIcon_default: 'Predeterminado',
  AppIcon_white: 'Blanco',
  Communities_Follow_us: 'Síguenos',
  DeckSettings_Advanced_settings: 'Configuración avanzada',
  DeckSettings_Algorithm_settings: 'Configuración del algoritmo',
  DeckSettings_OfflineLearning_AlgorithmInfo:
    'El estudio sin conexión solo funciona con los algoritmos de repetición espaciada.',
  DeckSettings_OfflineLearning_CardsLimit:
    'Con el estudio sin conexión puedes descargar hasta 200 tarjetas al día y estudiarlas sin internet, por ejemplo de camino al trabajo o a clase.',
  HelpCenter_featured_guides_title: 'GUÍAS DESTACADAS',
  Settings_appIcon: 'Icono de la app',
  Settings_appInfo_copy: 'Copiar',
  Settings_appearance: 'Apariencia',
  Settings_change_language_header: 'Idiomas',
  Settings_deleteAccount_guest_actionSheet_title:
    'Tus datos se eliminarán para siempre. ¿Seguro que quieres continuar?',
  Settings_deleteAccount_guest_button_title: 'Eliminar datos',
  Settings_general: 'GENERAL',
  Settings_hapticFeedback: 'Vibración al tocar',
  Settings_help_center_contact_us_title: 'Contactar con soporte',
  Settings_help_center_cta: 'Centro de ayuda',
  Settings_help_center_description: 'Aprende a usar la app, haz preguntas o cuéntanos qué te parece',
  Settings_help_center_support_guide_title: 'Guía de ayuda',
  Settings_help_center_title: 'Centro de ayuda',
  Settings_language: 'Idioma',
  Settings_manageAccount: 'Gestionar cuenta',
  Settings_offline: 'Uso sin conexión',
  Settings_offline_alertClearCache_body:
    'Se eliminarán de tu dispositivo todas las tarjetas y los archivos multimedia descargados.',
  Settings_offline_alertClearCache_title: '¿Vaciar la caché?',
  Settings_offline_clearCache: 'Vaciar caché',
  Settings_offline_downloadOnWiFi: 'Descargar solo con wifi',
  Settings_offline_totalCache: 'Caché total: {{value}}',
  Settings_other: 'OTROS',
  Settings_privacyPolicy: 'Política de privacidad',
  Settings_rateUs: 'Valora la app',
  Settings_reminders: 'Recordatorios',
  Settings_reminders_alert_subtitle:
    'Para recibir recordatorios de estudio, activa las notificaciones en la configuración del dispositivo',
  Settings_reminders_alert_title: 'Permite las notificaciones',
  Settings_reminders_subtitle: 'Recibe avisos para estudiar tus tarjetas',
  Settings_termsOfUse: 'Términos de uso',
  Settings_whatsNew: 'Novedades',
  WebPromoBanner_Text: 'Crea y estudia tarjetas mucho más rápido en la web',
} satisfies TranslationOf<typeof English>
