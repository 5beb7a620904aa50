import type { ServiceSettings } from '../Server/ServiceSettings.ts'
import type { CardMaker } from './CardMaker.ts'
import { createEmbeddedMaker } from './Embedded/EmbeddedMaker.ts'
import { createModelMaker } from './Model/ModelMaker.ts'

export const createCardMaker = ({ model }: Pick<ServiceSettings, 'model'>): CardMaker =>
  model ? createModelMaker(model) : createEmbeddedMaker()
