import {
  getSettingField,
  listSettings,
  type SettingField,
  STUDY_SETTINGS,
  type StudySetting,
  type StudySettings,
} from '@rules/studySettings'
import { boolean, nullable, number, string } from 'superstruct'
import { FontSettingsSchema } from './FontSettings'

const KINDS = {
  choice: string(),
  steps: string(),
  number: number(),
  limit: nullable(number()),
  switch: boolean(),
  cardPreset: number(),
  fonts: FontSettingsSchema,
  language: nullable(string()),
}

type SettingSchemas<Name extends StudySetting> = {
  [Key in Name as SettingField<Key>]: (typeof KINDS)[StudySettings[Key]['kind']]
}

/** The fields of a record that hold these settings. */
export const createSettingSchemas = <Name extends StudySetting>(settings: Pick<StudySettings, Name>) =>
  Object.fromEntries(
    listSettings(settings).map(name => [getSettingField(name), KINDS[STUDY_SETTINGS[name].kind]]),
  ) as SettingSchemas<Name>
