import type { TranslationOf } from '@core/Localisation/types'
import type { Shell as English } from '../en/Shell'

export const Shell = {
  Common_Update: 'Atualizar',
  Errors_UpdateRequiredSubtitle: 'Há uma nova versão do {{appName}}. Atualize o app para continuar.',
  Errors_UpdateRequiredTitle: 'Atualização necessária',
  Library_banner_subtitle: 'Explore as coleções da comunidade',
  Library_banner_title: 'Biblioteca de coleções do {{appName}}',
  LocalPushNotificationOneSubtitle: 'Vamos começar! Na biblioteca, há coleções prontas esperando você.',
  LocalPushNotificationOneTitle: 'Procurando algo específico? 🧐',
  LocalPushNotificationTwoSubtitle: 'Estude seus cartões e continue evoluindo',
  LocalPushNotificationTwoTitle: 'Todo começo é empolgante! 🤩',
  NoConnection_title: 'Você está offline',
  ScreenTitles_Activity: 'Atividade',
  ScreenTitles_AppIcon: 'Ícone do app',
  ScreenTitles_Appearance: 'Aparência',
  ScreenTitles_DeckShareSettings: 'Compartilhamento',
  ScreenTitles_Decks: 'Início',
  ScreenTitles_Library: 'Biblioteca',
  ScreenTitles_Settings: 'Configurações',
  ScreenTitles_WhatsNew: 'Novidades',
} satisfies TranslationOf<typeof English>
