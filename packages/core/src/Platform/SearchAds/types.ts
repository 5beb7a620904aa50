/** The App Store's data about the advertisement that led to the installation. */
export type LoadSearchAdsData = () => Promise<Record<string, unknown> | undefined>
