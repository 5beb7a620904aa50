import type { TranslationOf } from '@core/Localisation/types'
import type { Settings as English } from '../en/Settings'

export const Settings = {
  AppIcon_Condition_Streak: 'Desbloqueie com uma sequência de {{streak}} dias',
  AppIcon_default: 'Padrão',
  AppIcon_white: 'Branco',
  Communities_Follow_us: 'Siga a gente',
  DeckSettings_Advanced_settings: 'Configurações avançadas',
  DeckSettings_Algorithm_settings: 'Configurações do algoritmo',
  DeckSettings_OfflineLearning_AlgorithmInfo:
    'O estudo offline só funciona com algoritmos de repetição espaçada.',
  DeckSettings_OfflineLearning_CardsLimit:
    'Com o estudo offline, você pode baixar até 200 cartões por dia e estudar sem internet, por exemplo no ônibus ou no metrô.',
  HelpCenter_featured_guides_title: 'GUIAS EM DESTAQUE',
  Settings_appIcon: 'Ícone do app',
  Settings_appInfo_copy: 'Copiar',
  Settings_appearance: 'Aparência',
  Settings_change_language_header: 'Idiomas',
  Settings_deleteAccount_guest_actionSheet_title:
    'Seus dados serão excluídos para sempre. Quer mesmo continuar?',
  Settings_deleteAccount_guest_button_title: 'Excluir dados',
  Settings_general: 'GERAL',
  Settings_hapticFeedback: 'Vibração ao tocar',
  Settings_help_center_contact_us_title: 'Falar com o suporte',
  Settings_help_center_cta: 'Central de ajuda',
  Settings_help_center_description: 'Aprenda a usar o app, tire dúvidas ou conte o que você acha',
  Settings_help_center_support_guide_title: 'Guia de ajuda',
  Settings_help_center_title: 'Central de ajuda',
  Settings_language: 'Idioma',
  Settings_manageAccount: 'Gerenciar conta',
  Settings_offline: 'Uso offline',
  Settings_offline_alertClearCache_body:
    'Todos os cartões e arquivos de mídia baixados serão excluídos do seu dispositivo.',
  Settings_offline_alertClearCache_title: 'Limpar o cache?',
  Settings_offline_clearCache: 'Limpar cache',
  Settings_offline_downloadOnWiFi: 'Baixar só com Wi-Fi',
  Settings_offline_totalCache: 'Cache total: {{value}}',
  Settings_other: 'OUTROS',
  Settings_privacyPolicy: 'Política de privacidade',
  Settings_rateUs: 'Avalie o app',
  Settings_reminders: 'Lembretes',
  Settings_reminders_alert_subtitle:
    'Para receber lembretes de estudo, ative as notificações nas configurações do dispositivo',
  Settings_reminders_alert_title: 'Permita as notificações',
  Settings_reminders_subtitle: 'Receba avisos para estudar seus cartões',
  Settings_termsOfUse: 'Termos de uso',
  Settings_whatsNew: 'Novidades',
  WebPromoBanner_Text: 'Crie e estude cartões muito mais rápido na web',
} satisfies TranslationOf<typeof English>
