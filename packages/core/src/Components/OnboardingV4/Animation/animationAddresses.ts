import { Config, isStaging } from '@core/Config/Config'

const { cdn, stagingCdn, storage, stagingStorage } = Config.files
const shippedBase = (isStaging && stagingStorage) || cdn

/** The address of one of the app's own animations. */
export const onboardingLottieCdn = (fileName: string) => `${shippedBase}/static/lottie/onboarding/${fileName}`

/** The service may send the address of the storage server. The file is loaded from the delivery network instead. */
export const toCdnProxyUrl = (url: string) =>
  [storage, stagingStorage, stagingCdn]
    .filter(Boolean)
    .reduce((address, base) => address.replace(`${base}/`, `${cdn}/`), url)
