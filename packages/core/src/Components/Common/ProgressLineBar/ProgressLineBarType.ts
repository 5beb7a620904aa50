import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { IS_WEB } from '@core/Platform/Flags'

export enum ProgressLineBarType {
  tint,
  dark,
  black,
  progress,
  rating,
  primary,
}

type Look = { track: string; trackOpacity: number; fill: string }

export function getProgressLineBarLook(type: ProgressLineBarType, colors: ThemeColors): Look {
  const { system, constants, elements } = colors
  switch (type) {
    case ProgressLineBarType.tint:
      return { track: system.surface, trackOpacity: 0.2, fill: system.surface }
    case ProgressLineBarType.dark:
      return { track: system.onSurfaceDisabled, trackOpacity: 0.2, fill: system.onSurface }
    case ProgressLineBarType.black:
      return { track: system.onSurfaceDisabled, trackOpacity: 0.2, fill: constants.black }
    case ProgressLineBarType.progress:
      return IS_WEB
        ? { track: system.onSurfaceVariant, trackOpacity: 1, fill: system.success }
        : { track: system.success, trackOpacity: 0.2, fill: system.success }
    case ProgressLineBarType.rating:
      return { track: elements.outline, trackOpacity: 1, fill: colors.colors.orange }
    case ProgressLineBarType.primary:
      return { track: system.backgroundPrimaryLight, trackOpacity: 1, fill: system.primary }
  }
}
