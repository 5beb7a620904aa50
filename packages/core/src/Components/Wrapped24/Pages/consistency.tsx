import { FontWeight } from '@core/DesignSystem/Tokens/FontWeight'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import { CREAM, Fire, OrangeRadialGradient, Story3MainBg, Story3YellowBg, Story4Bg } from '../art'
import { Moving, type Tracks } from '../Moving'
import { Centered, FADE_IN, HIDDEN, Line, PageFrame, type StoryPageProps } from '../StoryPage'

export const Story3 = () => (
  <PageFrame backgroundColor={CREAM}>
    <Story3MainBg />
    <Moving style={StyleSheet.absoluteFill} opacity={{ 0: 1, 1000: 0 }}>
      <OrangeRadialGradient />
    </Moving>
    <Moving style={StyleSheet.absoluteFill} opacity={{ 0: 0, 1000: 1, 4000: 1, 5000: 0 }}>
      <Story3YellowBg />
      <Centered>
        <Line size={29}>{CoreI18n.t('Wrapped24_Story3_title')}</Line>
      </Centered>
    </Moving>
  </PageFrame>
)

/** From back to front. */
const FLAMES = [
  { size: 100, bottom: 210, left: -60, tilt: 60 },
  { size: 110, bottom: 140, left: -50, tilt: 60 },
  { size: 150, bottom: 40, left: -80, tilt: 40 },
  { size: 150, bottom: -40, left: -30, tilt: 30 },
  { size: 150, bottom: -60, left: 60, tilt: 10 },
]

const AnimatedFire = ({ size }: { size: number }) => (
  <Moving
    isEndless
    rotate={{ 0: 0, 600: -15, 1200: 0, 1800: 15, 2400: 0 }}
    x={{ 0: 0, 600: -10, 1200: 0, 1800: 10, 2400: 0 }}
    y={{ 0: 0, 600: -20, 1200: 0, 1800: -20, 2400: 0 }}
  >
    <Fire size={size} />
  </Moving>
)

const FlameGroup = (tracks: Tracks) => (
  <Moving {...tracks} style={StyleSheet.absoluteFill}>
    {FLAMES.map(({ size, bottom, left, tilt }) => (
      <View
        key={bottom}
        style={{ position: 'absolute', bottom, left, transform: [{ rotate: `${tilt}deg` }] }}
      >
        <AnimatedFire size={size} />
      </View>
    ))}
  </Moving>
)

/** Two mirrored groups in the lower corners. */
const Flames = (tracks: Tracks) => (
  <View style={StyleSheet.absoluteFill} pointerEvents="none">
    <FlameGroup {...tracks} />
    <View style={[StyleSheet.absoluteFill, styles.mirrored]}>
      <FlameGroup {...tracks} />
    </View>
  </View>
)

type DaysProps = { caption: string; days: number; size: number; color?: string }

const Days = ({ caption, days, size, color }: DaysProps) => (
  <View style={styles.days}>
    <Line size={19} weight={FontWeight.W600}>
      {caption}
    </Line>
    <Line size={size} color={color}>
      {CoreI18n.t('Wrapped24_Stories_days', { days })}
    </Line>
  </View>
)

type ContentProps = StoryPageProps & { title: Tracks; content: Tracks; streak: Tracks }

const StudiedDays = ({ wrappedData, isSnapshotMode, title, content, streak }: ContentProps) => (
  <>
    <Moving {...title} style={styles.title}>
      <Line size={32}>
        {CoreI18n.t(
          isSnapshotMode ? 'Wrapped24_Story3_firingTitle_snapshot' : 'Wrapped24_Story3_firingTitle',
        )}
      </Line>
    </Moving>
    <Centered>
      <Moving {...content} style={styles.content}>
        <Days
          caption={CoreI18n.t('Wrapped24_Story3_studiedDays')}
          days={wrappedData.activeDaysCount}
          size={48}
        />
        <Moving {...streak}>
          <Days
            caption={CoreI18n.t(
              isSnapshotMode ? 'Wrapped24_Story3_longestStreak_snapshot' : 'Wrapped24_Story3_longestStreak',
            )}
            days={wrappedData.longestStreak}
            size={56}
            color="#FF6E42"
          />
        </Moving>
      </Moving>
    </Centered>
  </>
)

const FADE_IN_THIRD_SECOND = { 2000: 0, 3000: 1 } as const

export const Story3a = (props: StoryPageProps) => (
  <PageFrame backgroundColor={CREAM}>
    <Story3MainBg />
    <StudiedDays
      {...props}
      title={{
        opacity: { 1000: 0, 2000: 1 },
      }}
      content={{ opacity: FADE_IN_THIRD_SECOND, y: { 0: 90 } }}
      streak={HIDDEN}
    />
    <Flames opacity={FADE_IN_THIRD_SECOND} x={{ 2000: -100, 3000: 0 }} y={{ 2000: 150, 3000: 0 }} />
  </PageFrame>
)

const FADE_OUT_AFTER_READING = { 6000: 1, 7000: 0 } as const

export const Story3b = (props: StoryPageProps) => (
  // The signature stands above the flames.
  <PageFrame backgroundColor={CREAM} isSigned={props.isSnapshotMode} signatureBottom={104}>
    <Story3MainBg />
    <StudiedDays
      {...props}
      title={{ opacity: FADE_OUT_AFTER_READING }}
      content={{
        opacity: FADE_OUT_AFTER_READING,
        y: { 0: 90, 1000: 0, 6000: 0, 7000: -90 },
      }}
      streak={{ opacity: FADE_IN }}
    />
    <Flames opacity={FADE_OUT_AFTER_READING} x={{ 0: 0, 1000: -20 }} y={{ 0: 0, 1000: 20 }} />
    <Moving style={StyleSheet.absoluteFill} opacity={{ 7000: 0, 8000: 1 }}>
      <Story4Bg />
    </Moving>
  </PageFrame>
)

const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  days: { gap: 4 },
  title: { position: 'absolute', top: 90, left: 24, right: 24 },
  content: { gap: 73 },
})
