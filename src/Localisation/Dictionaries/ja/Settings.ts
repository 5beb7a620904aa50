import type { TranslationOf } from '@core/Localisation/types'
import type { Settings as English } from '../en/Settings'

export const Settings = {
  AppIcon_Condition_Streak: '{{streak}}日連続で学習すると使えます',
  AppIcon_default: 'デフォルト',
  AppIcon_white: '白',
  Communities_Follow_us: 'フォローしてください',
  DeckSettings_Advanced_settings: '詳細設定',
  DeckSettings_Algorithm_settings: 'アルゴリズムの設定',
  DeckSettings_OfflineLearning_AlgorithmInfo:
    'オフライン学習は、間隔反復の学習アルゴリズムでのみ利用できます。',
  DeckSettings_OfflineLearning_CardsLimit:
    'オフライン学習では、1日分として最大200枚のカードをダウンロードし、移動中もインターネットなしで学習できます。',
  HelpCenter_featured_guides_title: 'おすすめのガイド',
  Settings_appIcon: 'アプリのアイコン',
  Settings_appInfo_copy: 'コピー',
  Settings_appearance: '外観',
  Settings_change_language_header: '言語',
  Settings_deleteAccount_guest_actionSheet_title: 'データは完全に削除されます。続けますか？',
  Settings_deleteAccount_guest_button_title: 'データを削除',
  Settings_general: '一般',
  Settings_hapticFeedback: '触覚フィードバック',
  Settings_help_center_contact_us_title: 'サポートに問い合わせる',
  Settings_help_center_cta: 'ヘルプセンター',
  Settings_help_center_description: '使い方を調べたり、質問やご意見を送ったりできます',
  Settings_help_center_support_guide_title: 'ヘルプとサポートガイド',
  Settings_help_center_title: 'ヘルプセンター',
  Settings_language: '言語',
  Settings_manageAccount: 'アカウントを管理',
  Settings_offline: 'オフラインの設定',
  Settings_offline_alertClearCache_body:
    'ダウンロードしたメディアファイルとカードが、すべてこのデバイスから削除されます。',
  Settings_offline_alertClearCache_title: 'キャッシュを消去しますか？',
  Settings_offline_clearCache: 'キャッシュを消去',
  Settings_offline_downloadOnWiFi: 'Wi-Fi接続時のみダウンロード',
  Settings_offline_totalCache: 'キャッシュの合計：{{value}}',
  Settings_other: 'その他',
  Settings_privacyPolicy: 'プライバシーポリシー',
  Settings_rateUs: 'アプリを評価',
  Settings_reminders: 'リマインダー',
  Settings_reminders_alert_subtitle:
    '学習のリマインダーを受け取るには、デバイスの設定で通知をオンにしてください',
  Settings_reminders_alert_title: '通知を許可',
  Settings_reminders_subtitle: 'カードを学習する時間をお知らせします',
  Settings_termsOfUse: '利用規約',
  Settings_whatsNew: '新着情報',
  WebPromoBanner_Text: 'ウェブ版なら、カードの作成も学習もずっと速くなります',
} satisfies TranslationOf<typeof English>
