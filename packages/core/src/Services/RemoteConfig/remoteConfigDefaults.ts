import { Config } from '@core/Config/Config'

type CommunityLinks = Partial<
  Record<'facebook' | 'instagram' | 'reddit' | 'youtube' | 'tikTok' | 'instagramProfile', string>
>

/** What can be changed from afar without a new version, and what holds until then. */
export const REMOTE_CONFIG_DEFAULTS = {
  minimumAndroidVersion: '1.0.0',
  minimumIosVersion: '1.0.0',
  guestLimitCardsCreated: 200,
  guestLimitCardsStudied: 500,
  whatsNewVersionsLinksMap: {} as Record<string, string>,
  stagingWhatsNewVersionsLinksMap: {} as Record<string, string>,
  localizedNavigationBarLinksMap: {} as Record<string, string>,
  latestAvailableVersionIos: '1.0.0',
  latestAvailableVersionAndroid: '1.0.0',
  stagingLatestAvailableVersionIos: '1.0.0',
  stagingLatestAvailableVersionAndroid: '1.0.0',
  isDeckPublishSuggestionBannerEnabled: true,
  deckPublishMinCardsCount: 20,
  isMaintenanceModeEnabled: false,
  /** Milliseconds: only accounts made before it are held. 0 holds nobody. */
  maintenanceModeTimestamp: 0,
  maintenanceLocales: undefined as
    | { title: Record<string, string>; description: Record<string, string> }
    | undefined,
  isAITTSEnabled: true,
  isOnboardingRateUsEnabled: true,
  /** Addresses of the owner's own communities. */
  socialMediaLinks: {} as CommunityLinks,
  isPresignedUploadEnabled: true,
  /** Where people ask for help. Empty: nowhere. */
  supportEmail: Config.supportEmail,
}

export type RemoteConfigValues = typeof REMOTE_CONFIG_DEFAULTS
export type RemoteConfigKey = keyof RemoteConfigValues

/** The keys whose value is of one type. */
export type RemoteConfigKeyOf<Value> = {
  [Key in RemoteConfigKey]: RemoteConfigValues[Key] extends Value ? Key : never
}[RemoteConfigKey]
