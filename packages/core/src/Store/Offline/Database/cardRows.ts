import { parseJSON } from '@core/API/parseJSON'
import type { SQLValue } from '@core/Platform/SQLite/types'
import { type Infer, omit } from 'superstruct'
import { type SyncCard, SyncCardSchema } from '../offlineSchemas'
import { JSON_COLUMNS, PLAIN_COLUMNS } from './schema'

/** A card as stored on the device. */
const StoredCardSchema = omit(SyncCardSchema, ['source'])
export type StoredCard = Infer<typeof StoredCardSchema>

export type CardRow = Record<string, SQLValue>

/** The columns that come from the card, in the order of `toRow`. */
export const CARD_COLUMNS = ['id', ...JSON_COLUMNS, ...PLAIN_COLUMNS]

const BOOLEAN_COLUMNS = ['hasAudio', 'hasImage', 'isReversed'] as const

export function toRow(card: SyncCard): SQLValue[] {
  const plain = PLAIN_COLUMNS.map(column => {
    const value = card[column]
    return typeof value === 'boolean' ? Number(value) : value
  })
  return [card.id, ...JSON_COLUMNS.map(column => JSON.stringify(card[column])), ...plain]
}

/** A newer service may send values that this version does not know: they are no reason to show no card at all. */
export function parseCard(row: CardRow): StoredCard {
  const card: Record<string, unknown> = { ...row }
  for (const column of JSON_COLUMNS) card[column] = JSON.parse(String(row[column]))
  for (const column of BOOLEAN_COLUMNS) card[column] = Boolean(row[column])
  return parseJSON(card, StoredCardSchema, '[Database]')
}
