import type { Row } from '../Database/tables.ts'

export type UserRow = Row<'users'>
