import { Config } from '@core/Config/Config'
import { createMigrate, type MigrationManifest } from 'redux-persist'
import autoMergeLevel1 from 'redux-persist/es/stateReconciler/autoMergeLevel1'
import { PersistStorage } from './PersistStorage'
import { reconcileFitting } from './reconcileFitting'

/** What a slice keeps on the device, and the steps that bring older entries to today's version. */
export function createPersistConfig(
  key: string,
  version: number,
  whitelist: string[],
  migrations: MigrationManifest = {},
) {
  return {
    key,
    version,
    whitelist,
    storage: PersistStorage,
    stateReconciler: reconcileFitting(autoMergeLevel1),
    migrate: createMigrate(migrations, { debug: Config.isDebug }),
  }
}
