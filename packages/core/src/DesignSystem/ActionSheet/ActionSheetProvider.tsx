import type { ActionSheetOptions } from '@core/Platform/NativeActionSheet/types'
import { type ReactNode, useEffect, useState } from 'react'
import { ANIMATION_DURATION, MODAL_ANIMATION } from '../Bulletin/constants'
import { Modal } from '../Modal/Modal'
import { useStyles } from '../Themes/useStyles'
import { connectActionSheet, type OnSelect } from './ActionSheet'
import { ActionSheetView } from './ActionSheetView'
import { createStyles } from './createStyles'

type Sheet = { options: ActionSheetOptions; onSelect: OnSelect }

/** Shows the sheets of `ActionSheet`. Mounted once around the app, inside the theme. */
export function ActionSheetProvider({ children }: { children?: ReactNode }) {
  const styles = useStyles(createStyles)
  const [sheet, setSheet] = useState<Sheet>()

  useEffect(() => connectActionSheet((options, onSelect) => setSheet({ options, onSelect })), [])

  const select = (index?: number) => {
    setSheet(undefined)
    sheet?.onSelect(index)
  }
  const dismiss = () => select()

  return (
    <>
      {children}
      <Modal
        isVisible={sheet !== undefined}
        animation={MODAL_ANIMATION}
        animationInTiming={ANIMATION_DURATION}
        animationOutTiming={ANIMATION_DURATION}
        onBackButtonPress={dismiss}
        onBackdropPress={dismiss}
        onSwipeComplete={dismiss}
        accessibilityLabel={sheet?.options.title}
        style={styles.placement}
      >
        {sheet && <ActionSheetView {...sheet.options} onSelect={select} />}
      </Modal>
    </>
  )
}
