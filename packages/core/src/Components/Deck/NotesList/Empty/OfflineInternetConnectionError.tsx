import { BaseLoadingError } from '@core/Components/Common/LoadingError/BaseLoadingError'
import { CoreI18n } from '@core/Localisation/CoreI18n'

export function OfflineInternetConnectionError({ onTryAgain }: { onTryAgain: () => void }) {
  return (
    <BaseLoadingError
      title={CoreI18n.t('DeckInfo_Cards_OfflineInternetConnectionError_Title')}
      body={CoreI18n.t('DeckInfo_Cards_OfflineInternetConnectionError_Body')}
      onTryAgain={onTryAgain}
    />
  )
}
