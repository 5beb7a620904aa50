import { SharingModal } from '@core/Components/Sharing/SharingModal'
import type { ShareableImage } from '@core/Components/Sharing/shareImage'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { IS_WEB } from '@core/Platform/Flags'
import { SnapshotView } from '@core/Platform/SnapshotView'
import type { SnapshotViewHandle } from '@core/Platform/SnapshotView/types'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useLogEventOnIsVisible } from '@core/Services/Analytics/hooks/useLogEventOnIsVisible'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useActivityMetrics } from '@core/Store/Activity/hooks/useActivityMetrics'
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FRAME } from './ShareImageFrame'
import { ActivityImage, describeActivity, describeStreak, StreakImage } from './StreakImages'

/** Milliseconds until everything has been drawn. */
const DRAWING_TIME = 300
const QUALITY = 0.99

type Design = Omit<ShareableImage, 'value'> & { picture: ReactNode }
type DrawerProps = {
  designs: readonly Design[]
  onDrawn: (images: ShareableImage[]) => void
  onFailed: (error: unknown) => void
}

/** Draws the designs outside the window and takes their pictures. */
function PictureDrawer({ designs, onDrawn, onFailed }: DrawerProps) {
  const views = useRef(new Map<string, { description: string; view: SnapshotViewHandle }>())

  const takePictures = useCallback(
    () =>
      Promise.all(
        [...views.current].map(async ([key, { description, view }]) => ({
          key,
          description,
          value: await view.takeSnapshot(),
        })),
      ),
    [],
  )
  useEffect(() => {
    const timer = setTimeout(() => takePictures().then(onDrawn, onFailed), DRAWING_TIME)
    return () => clearTimeout(timer)
  }, [takePictures, onDrawn, onFailed])

  return (
    <View style={styles.outside} aria-hidden pointerEvents="none">
      {designs.map(({ key, description, picture }) => (
        <SnapshotView
          key={key}
          ref={view => {
            if (view) views.current.set(key, { description, view })
          }}
          pictureSize={FRAME}
          format={IS_WEB ? 'jpg' : 'png'}
          quality={QUALITY}
        >
          {picture}
        </SnapshotView>
      ))}
    </View>
  )
}

type Props = {
  isVisible: boolean
  onClose: () => void
  mode: 'streak' | 'activityAndStreak'
  placement: string
}

/** Pictures of the user's streak for sharing. */
export function ActivitySharingModal({ isVisible, onClose, mode, placement }: Props) {
  const { currentStreakDuration, longestStreakDuration, totalActiveDays } = useActivityMetrics()
  const [images, setImages] = useState<ShareableImage[]>()
  const eventData = { streak: currentStreakDuration, placement }
  useLogEventOnIsVisible(isVisible, 'view_share_streak_screen', eventData)

  const close = useLatestCallback(() => {
    setImages(undefined)
    onClose()
  })
  const fail = useLatestCallback((error: unknown) => {
    LogError(error, { prefix: 'Sharing' })
    Alert.showSomethingWrong()
    close()
  })

  const activity = {
    streak: currentStreakDuration,
    longestStreak: longestStreakDuration,
    activeDays: totalActiveDays,
  }
  const streakDesign = {
    key: 'streak',
    description: describeStreak(currentStreakDuration),
    picture: <StreakImage streak={currentStreakDuration} />,
  }
  const activityDesign = {
    key: 'stats',
    description: describeActivity(activity),
    picture: <ActivityImage {...activity} />,
  }
  return (
    <>
      {isVisible && !images && (
        <PictureDrawer
          designs={mode === 'streak' ? [streakDesign] : [streakDesign, activityDesign]}
          onDrawn={setImages}
          onFailed={fail}
        />
      )}
      <SharingModal
        images={images}
        onClose={close}
        onShareComplete={({ key }, { isShared, activityType }) =>
          AppAnalytics.getInstance().logEvent('streak_shared', {
            ...eventData,
            action: isShared ? 'shared' : 'closed',
            card: key,
            activityType,
          })
        }
      />
    </>
  )
}

const styles = StyleSheet.create({ outside: { position: 'absolute', left: -9999, top: -9999 } })
