import { randomUUID } from 'expo-crypto'
import type { GenerateUUID } from './types'

export const generateUUID: GenerateUUID = randomUUID
