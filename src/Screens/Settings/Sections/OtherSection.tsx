import { I18n } from '@app/Localisation/I18n'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { Config } from '@core/Config/Config'
import { LockIcon, TermsOfUseIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { openURL } from '@core/Services/Links/openURL'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { View } from 'react-native'
import { DeleteAccountCell } from '../Cells/DeleteAccountCell'

export function OtherSection() {
  const isGuest = useIsUserGuest()
  return (
    <View>
      <SectionTitle title={I18n.t('Settings_other')} />
      <GroupedSectionView>
        <Cell
          title={I18n.t('Settings_privacyPolicy')}
          icon={LockIcon}
          accessibilityLabel="settings_screen_privacy_policy_cell"
          shouldShowDisclosureIndicator
          onPress={() => openURL(Config.privacyPolicy)}
        />
        <CellSeparator />
        <Cell
          title={I18n.t('Settings_termsOfUse')}
          icon={TermsOfUseIcon}
          accessibilityLabel="settings_screen_terms_of_use_cell"
          shouldShowDisclosureIndicator
          onPress={() => openURL(Config.termsOfUse)}
        />
        {isGuest && <CellSeparator />}
        {isGuest && <DeleteAccountCell />}
      </GroupedSectionView>
    </View>
  )
}
