import { ExplanationTooltip } from '@core/Components/Common/ExplanationTooltip/ExplanationTooltip'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { useLogEventOnIsVisible } from '@core/Services/Analytics/hooks/useLogEventOnIsVisible'
import {
  selectAvailableFreezeCount,
  selectNextFreezeMinimumStreak,
} from '@core/Store/Activity/ActivitySelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { MOST_FREEZES } from '@rules/limits'
import { FreezesExplanation } from './FreezesExplanation'
import { FreezesIndicatorButton } from './FreezesIndicatorButton'

/** The user's freezes. A press explains them. */
export function StreakFreezes() {
  const freezesCharged = useAppSelector(selectAvailableFreezeCount)
  const nextFreezeMinimumStreak = useAppSelector(selectNextFreezeMinimumStreak)
  const [isExplained, explain, close] = useBoolean()
  useLogEventOnIsVisible(isExplained, 'info_streak_freeze')
  return (
    <ExplanationTooltip
      placement="bottom"
      isPlacementFixed
      isVisible={isExplained}
      onClose={close}
      content={
        <FreezesExplanation
          freezesCharged={freezesCharged}
          nextFreezeMinimumStreak={nextFreezeMinimumStreak}
        />
      }
    >
      <FreezesIndicatorButton
        freezesCharged={freezesCharged}
        maximumFreezes={MOST_FREEZES}
        isSelected={isExplained}
        onPress={explain}
      />
    </ExplanationTooltip>
  )
}
