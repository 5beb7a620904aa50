import { getDocumentAsync } from 'expo-document-picker'
import { Platform } from 'react-native'
import type { DocumentPicker as Contract, PickedDocument } from './types'

const IS_BROWSER = Platform.OS === 'web'
const ANY = '*/*'
const DECK_TYPES = IS_BROWSER ? ['.apkg', '.colpkg', '.ofc'] : ANY
const TABLE_TYPES = ['text/csv', 'text/comma-separated-values', 'text/tab-separated-values', 'text/plain']

async function pick(type: string | string[]): Promise<PickedDocument | undefined> {
  const { assets } = await getDocumentAsync({ type, base64: false })
  const asset = assets?.[0]
  return asset && { uri: asset.uri, name: asset.name, type: asset.mimeType, size: asset.size }
}

export const DocumentPicker = {
  pickSingleDeck: () => pick(DECK_TYPES),
  // Any type, since Android reports none for tables of some apps.
  pickSingleCsv: () => pick(IS_BROWSER ? ['.csv', '.tsv', '.txt', ...TABLE_TYPES] : ANY),
  pickSinglePdf: () => pick('application/pdf'),
} satisfies Contract
