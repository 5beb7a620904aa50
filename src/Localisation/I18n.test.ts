import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DeviceLanguageOverride } from '@core/Localisation/DeviceLanguageOverride'
import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { I18n } from './I18n'

test('both translators read both sets and fill in the values of the whole app', () => {
  expect(I18n.t('Library_banner_title')).toBe('Tavo decks library')
  expect(I18n.t('OnboardingV4_Notification_pushTitle')).toBe('🔥 3 days left. Ready?')
  expect(CoreI18n.t('Permissions_Camera_Message', { appName: 'Other' })).toContain('allow Tavo to access')
  expect(CoreI18n.t('Alerts_DeleteOwnedSharedDeck_Body', { peopleCount: 3 })).toContain('3 people')
})

test('a picked language is spoken at once and after the next start', async () => {
  await SyncStorage.init()
  DeviceLanguageOverride.init(I18n.setLocale)
  DeviceLanguageOverride.setOverride('fr')
  expect(getDeviceLanguage()).toBe('fr')

  I18n.setLocale('en-US')
  DeviceLanguageOverride.init(I18n.setLocale)
  expect(CoreI18n.getLocale()).toBe('fr')
})
