import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { TutorialScene } from './TutorialScene'

type Props = { isVisible: boolean; onClose: () => void }

/** Opens once, when the user first opens the templates. */
export function AITemplatesTutorialBulletin({ isVisible, onClose }: Props) {
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('AITemplateTutorialPopup_Title')}
      webSize="large"
      withScrollView
    >
      <TabletWrapper withoutFlex>
        <TutorialScene isPlaying={isVisible} />
        {!IS_WEB && (
          <Button
            title={CoreI18n.t('Common_Next')}
            accessibilityLabel="Next"
            onPress={onClose}
            style={styles.button}
          />
        )}
      </TabletWrapper>
    </Bulletin>
  )
}

const styles = StyleSheet.create({ button: { marginTop: Spacing.Six } })
