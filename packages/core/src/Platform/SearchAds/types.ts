/** What the App Store knows of the advertisement that led to the installation. */
export type LoadSearchAdsData = () => Promise<Record<string, unknown> | undefined>
