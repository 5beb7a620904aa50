import type { TranslationOf } from '../../types'
import type { Spoken as English } from '../en/Spoken'

export const Spoken = {
  Spoken_AddZone: '部分を追加',
  Spoken_Back: '戻る',
  Spoken_Clear: '消去',
  Spoken_Day: '日',
  Spoken_HidePassword: 'パスワードを隠す',
  Spoken_Larger: '大きく',
  Spoken_Listen: '聞く',
  Spoken_Loading: '読み込み中',
  Spoken_Month: '月',
  Spoken_Pause: '一時停止',
  Spoken_Picture: '画像',
  Spoken_Play: '再生',
  Spoken_Preview: 'プレビュー',
  Spoken_Progress: '進み具合',
  Spoken_Redo: 'やり直す',
  Spoken_ShowPassword: 'パスワードを表示',
  Spoken_Smaller: '小さく',
  Spoken_TextCenter: '中央揃え',
  Spoken_TextLeft: '左揃え',
  Spoken_TextRight: '右揃え',
  Spoken_Year: '年',
  Spoken_Zone: '部分{{number}}',
  Spoken_ZoomIn: '拡大',
  Spoken_ZoomOut: '縮小',
} satisfies TranslationOf<typeof English>
