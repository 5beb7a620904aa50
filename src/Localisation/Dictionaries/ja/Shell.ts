import type { TranslationOf } from '@core/Localisation/types'
import type { Shell as English } from '../en/Shell'

export const Shell = {
  Common_Update: '更新',
  Errors_UpdateRequiredSubtitle: '{{appName}}の新しいバージョンが公開されました。アプリを更新してください。',
  Errors_UpdateRequiredTitle: '更新が必要です',
  Library_banner_subtitle: 'みんなが共有したデッキを見てみましょう',
  Library_banner_title: '{{appName}}デッキライブラリ',
  LocalPushNotificationOneSubtitle:
    'さっそく始めましょう！ライブラリには、すぐに使えるデッキがそろっています。',
  LocalPushNotificationOneTitle: '何かお探しですか？ 🧐',
  LocalPushNotificationTwoSubtitle: 'カードを学習して、力を伸ばしましょう',
  LocalPushNotificationTwoTitle: '新しい始まりはワクワクしますね！ 🤩',
  NoConnection_title: 'オフラインです',
  ScreenTitles_Activity: 'アクティビティ',
  ScreenTitles_AppIcon: 'アプリのアイコン',
  ScreenTitles_Appearance: '外観',
  ScreenTitles_DeckShareSettings: '共有の設定',
  ScreenTitles_Decks: 'ホーム',
  ScreenTitles_Library: 'ライブラリ',
  ScreenTitles_Settings: '設定',
  ScreenTitles_WhatsNew: '新着情報',
} satisfies TranslationOf<typeof English>
