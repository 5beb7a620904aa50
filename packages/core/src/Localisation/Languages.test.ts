import { LANGUAGE_DETECTION_OPTIONS } from './detectLanguage'
import { getDeviceLanguage } from './getDeviceLanguage'
import { translationTable } from './TranslationTable'

test.each([
  ['de-AT', 'de', 'de'],
  ['pt-BR', 'pt', 'pt'],
  ['es-419', 'es', 'es'],
  ['zh-Hans-CN', 'en', 'en'],
  ['ja-JP', 'ja', 'en'],
])('%s is %s on phones and %s in a browser', (tag, onPhones, inBrowser) => {
  translationTable.setLocale(tag)
  expect(getDeviceLanguage()).toBe(onPhones)
  expect(LANGUAGE_DETECTION_OPTIONS.convertDetectedLanguage(tag)).toBe(inBrowser)
})
