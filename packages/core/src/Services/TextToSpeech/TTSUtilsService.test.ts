import { translationTable } from '@core/Localisation/TranslationTable'
import { findLocale } from './findLocale'
import { TTSUtilsService } from './TTSUtilsService'

test('the languages are sorted by their names, and the default one is known among them', () => {
  const labels = TTSUtilsService.getSupportedLanguages().map(({ label }) => label)
  expect(labels).toHaveLength(36)
  expect(labels.slice(0, 4)).toEqual(['Arabic', 'Catalan', 'Chinese (Mandarin)', 'Chinese (PRC)'])
  expect(TTSUtilsService.getDefaultLanguageIndex()).toBe(10)
  expect(TTSUtilsService.getDefaultLanguage()?.value).toBe('en-US')
})

test('in another language of the app, the speech languages have its names and its order', async () => {
  translationTable.setLocale('de')
  await translationTable.load()
  const labels = TTSUtilsService.getSupportedLanguages().map(({ label }) => label)
  expect(labels.slice(0, 2)).toEqual(['Arabisch', 'Chinesisch (Mandarin)'])
  expect(TTSUtilsService.getDefaultLanguage()?.value).toBe('en-US')
})

test('Mandarin is found under the code that Linux has for it', () => {
  expect(findLocale(['en-US', 'cmn'], 'zh-CN')).toBe('cmn')
})

test.each([
  ['en-GB', 'en-GB'],
  ['pt-BR', 'pt_BR'],
  ['hi-HI', 'hi-IN'],
  ['fi', 'fi-FI'],
  ['zh-WU', 'zh-TW'],
  ['he', 'iw-IL'],
  ['id-ID', 'in-ID'],
  ['ca', undefined],
])('a deck set to %s is spoken as %s', (language, locale) => {
  expect(
    findLocale(['en-US', 'en-GB', 'pt-PT', 'pt_BR', 'hi-IN', 'fi-FI', 'zh-TW', 'iw-IL', 'in-ID'], language),
  ).toBe(locale)
})
