import { Config } from '@core/Config/Config'
import { createMigrate, type MigrationManifest } from 'redux-persist'
import autoMergeLevel1 from 'redux-persist/es/stateReconciler/autoMergeLevel1'
import { PersistStorage } from './PersistStorage'
import { reconcileFitting } from './reconcileFitting'

/** The persisted fields of a slice, and the migrations to the current version. */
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
