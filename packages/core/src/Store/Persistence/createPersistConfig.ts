import { Config } from '@core/Config/Config'
import { createMigrate, type MigrationManifest } from 'redux-persist'
import { PersistStorage } from './PersistStorage'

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
    migrate: createMigrate(migrations, { debug: Config.isDebug }),
  }
}
