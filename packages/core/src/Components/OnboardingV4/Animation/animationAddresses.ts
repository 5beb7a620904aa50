import { Config, isStaging } from '@core/Config/Config'

const { cdn, stagingCdn, storage, stagingStorage } = Config.files
const shippedBase = (isStaging && stagingStorage) || cdn

/** The address of one of the app's own animations. */
export const onboardingLottieCdn = (fileName: string) => `${shippedBase}/static/lottie/onboarding/${fileName}`

/** The service may name the store behind the delivery network: the file is taken from the network all the same. */
export const toCdnProxyUrl = (url: string) =>
  [storage, stagingStorage, stagingCdn]
    .filter(Boolean)
    .reduce((address, base) => address.replace(`${base}/`, `${cdn}/`), url)
