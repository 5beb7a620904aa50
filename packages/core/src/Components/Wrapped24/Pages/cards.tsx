import {
  ClozeIcon,
  ImageIcon,
  TextBoldIcon,
  TextHighlightIcon,
  TextItalicIcon,
  TextUnderlineIcon,
} from '@core/DesignSystem/Icons/Glyphs'
import { createFont } from '@core/DesignSystem/Tokens/createFont'
import { FontWeight } from '@core/DesignSystem/Tokens/FontWeight'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import { CREAM, DISC_YELLOW, INK, OrangeRadialGradient } from '../art'
import { Moving, type Tracks } from '../Moving'
import { Centered, HIDDEN, Line, PageFrame, type StoryPageProps } from '../StoryPage'
import { Disc } from './opening'

export const Story2 = () => (
  <PageFrame backgroundColor={CREAM}>
    <Disc y={{ 0: 550, 1500: 0 }} scale={{ 2700: 1, 3700: 2.5 }} />
    <Centered>
      <Moving opacity={{ 0: 0, 1500: 1, 2700: 1, 3700: 0 }}>
        <Line size={24}>{CoreI18n.t('Wrapped24_Story2_title')}</Line>
      </Moving>
    </Centered>
  </PageFrame>
)

const TOOLS = [TextBoldIcon, TextItalicIcon, TextUnderlineIcon, TextHighlightIcon, ClozeIcon, ImageIcon]

/** A copy of the editor's toolbar. Clozes are only for the front. */
const Toolbar = ({ isBack = false, ...tracks }: Tracks & { isBack?: boolean }) => (
  <Moving {...tracks} style={styles.toolbar}>
    {TOOLS.filter(Icon => !isBack || Icon !== ClozeIcon).map((Icon, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the tools never change places
      <Icon key={index} color={INK} />
    ))}
  </Moving>
)

type CardProps = {
  wrappedData: StoryPageProps['wrappedData']
  isSnapshotMode: boolean
  front: Tracks
  back: Tracks
  tapBar: Tracks
}

/** A card in the editor, with the year's numbers on its sides. */
const CountCard = ({ wrappedData, isSnapshotMode, front, back, tapBar }: CardProps) => (
  <View style={styles.card}>
    <Moving {...front} style={styles.half}>
      <Line size={16} weight={FontWeight.W600}>
        {CoreI18n.t(
          isSnapshotMode ? 'Wrapped24_Story2_CardFrontTitle_snapshot' : 'Wrapped24_Story2_CardFrontTitle',
        )}
      </Line>
      <View style={styles.count}>
        <Line size={40} color="#0093F0" style={styles.created}>
          {String(wrappedData.createdCardsCount)}
        </Line>
        <Line size={24}>{CoreI18n.t('Wrapped24_Stories_cardsWord')}</Line>
      </View>
    </Moving>
    <View style={styles.divider} />
    <Moving {...back} style={styles.half}>
      <Line size={20} textStyles={{ highlight: styles.struck }}>
        {CoreI18n.t('Wrapped24_Story2_CardBackTitle')}
      </Line>
      <View style={styles.count}>
        <Line size={40} color="#FF375B" style={styles.studied}>
          {String(wrappedData.studiedCardsCount)}
        </Line>
        <Line size={22} weight={FontWeight.W600}>
          {CoreI18n.t('Wrapped24_Stories_cardsWord')}
        </Line>
      </View>
    </Moving>
    <Moving {...tapBar} style={styles.tapBar}>
      <Line size={16} weight={FontWeight.W500} color="#FFFFFF">
        {CoreI18n.t('Wrapped24_Story2_tapToSeeBack')}
      </Line>
    </Moving>
  </View>
)

const FADE_IN_AFTER_A_SECOND = {
  opacity: { 1000: 0, 2000: 1 },
} as const

export const Story2a = (props: StoryPageProps) => (
  <PageFrame backgroundColor={DISC_YELLOW}>
    <Moving style={StyleSheet.absoluteFill} opacity={{ 0: 0, 1000: 1 }}>
      <OrangeRadialGradient />
    </Moving>
    <Centered>
      <Moving opacity={{ 0: 0, 1000: 1 }} scale={{ 0: 0.5, 1000: 1 }}>
        <CountCard {...props} front={FADE_IN_AFTER_A_SECOND} back={HIDDEN} tapBar={FADE_IN_AFTER_A_SECOND} />
      </Moving>
    </Centered>
    <Toolbar {...FADE_IN_AFTER_A_SECOND} />
  </PageFrame>
)

export const Story2b = (props: StoryPageProps) => (
  <PageFrame backgroundColor={CREAM} isSigned={props.isSnapshotMode}>
    <OrangeRadialGradient />
    <Centered>
      <Moving y={{ 2500: 0, 3500: -50, 6500: -50, 7500: -1000 }}>
        <CountCard
          {...props}
          front={{}}
          back={{
            opacity: { 0: 0, 1000: 1 },
          }}
          tapBar={{
            opacity: { 0: 1, 1000: 0 },
          }}
        />
      </Moving>
    </Centered>
    <Moving style={styles.finished} opacity={{ 2500: 0, 3500: 1, 6500: 1, 7500: 0 }}>
      <Line size={29}>{CoreI18n.t('Wrapped24_Story2_finishedTitle')}</Line>
    </Moving>
    <Toolbar isBack opacity={{ 1000: 1, 2000: 0 }} />
    <Toolbar opacity={{ 0: 1, 1000: 0 }} />
  </PageFrame>
)

const styles = StyleSheet.create({
  toolbar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: '#FFFFFF',
  },
  card: {
    width: 305,
    height: 400,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
    shadowColor: '#B85E00',
    shadowOpacity: 0.24,
    shadowRadius: 64,
    shadowOffset: { width: 0, height: 0 },
  },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  divider: { position: 'absolute', top: 200, left: 0, right: 0, height: 1, backgroundColor: '#E5E5E5' },
  count: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  created: { backgroundColor: '#DDF1FF', textDecorationLine: 'underline' },
  studied: { backgroundColor: '#E1FFBE' },
  struck: { ...createFont(16, FontWeight.W600), textDecorationLine: 'line-through' },
  tapBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: '#C1C1C3',
  },
  finished: { position: 'absolute', left: 25, right: 25, bottom: 90 },
})
