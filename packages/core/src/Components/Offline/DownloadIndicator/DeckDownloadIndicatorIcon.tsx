import { CircleDownloadIcon } from '@core/DesignSystem/Icons/Glyphs'
import { LottieView } from '@core/DesignSystem/LottieView/LottieView'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { DownloadState } from '@core/Store/Offline/downloadState'
import type { StyleProp, ViewStyle } from 'react-native'
import { DownloadingDeckJson, DownloadingDeckStoppedJson } from './downloadAnimations'

type Size = 'small' | 'default'

export type DeckDownloadIndicatorIconProps = {
  status?: DownloadState
  size?: Size
  style?: StyleProp<ViewStyle>
}

const SIZES: Record<Size, number> = { small: 20, default: 24 }

/** Shows how much of a deck is downloaded. */
export function DeckDownloadIndicatorIcon(props: DeckDownloadIndicatorIconProps) {
  const { status = { state: 'notStarted' }, size = 'default', style } = props
  const { surface, system } = useTheme().colors
  const length = SIZES[size]

  switch (status.state) {
    case 'loading':
      return (
        <LottieView
          source={DownloadingDeckJson}
          width={length}
          height={length}
          style={style}
          shouldAutoplay
          shouldLoop
          colorFilters={[
            { keypath: 'Circle Bg', color: surface.surface3 },
            { keypath: 'Circle', color: system.success },
            { keypath: 'Filled Bg', color: system.success },
          ]}
        />
      )
    case 'failed':
      return (
        <LottieView
          source={DownloadingDeckStoppedJson}
          width={length}
          height={length}
          style={style}
          shouldAutoplay
          shouldLoop
          colorFilters={[{ keypath: 'Circle', color: system.onSurfaceDisabled }]}
        />
      )
    case 'success':
      return <CircleDownloadIcon size={length} colorToken="system.success" style={style} />
    case 'notStarted':
      return <CircleDownloadIcon size={length} colorToken="system.onSurfaceDisabled" style={style} />
  }
}
