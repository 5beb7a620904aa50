import { FontWeight } from '@core/DesignSystem/Tokens/FontWeight'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import { DateService } from '@core/Services/Dates/DateService'
import { StyleSheet, View } from 'react-native'
import { CREAM, LILAC, Moon, Story4Bg } from '../art'
import { Moving } from '../Moving'
import { Centered, Line, PageFrame, type StoryPageProps } from '../StoryPage'
import { getMoonPlace, MOONLIGHT } from './moon'

const capitalize = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1)

const CalendarSheet = ({ date }: { date: Date }) => (
  <Moving style={styles.sheet} opacity={{ 1500: 0, 2100: 1 }} y={{ 1500: 100, 2100: 0 }}>
    <View style={styles.month}>
      <Moving opacity={{ 2400: 0, 2900: 1 }}>
        <Line size={28} color="#FFFFFF">
          {capitalize(DateService.format('MMMM', date, getDeviceLanguage()))}
        </Line>
      </Moving>
    </View>
    <View style={styles.day}>
      <Moving opacity={{ 3300: 0, 3800: 1 }} y={{ 3300: 40, 3800: 0 }}>
        <Line size={88} color="#000000">
          {DateService.format('D', date)}
        </Line>
      </Moving>
    </View>
  </Moving>
)

export const Story4 = ({ wrappedData, isSnapshotMode }: StoryPageProps) => (
  <PageFrame backgroundColor={CREAM} isSigned={isSnapshotMode}>
    <Story4Bg />
    <Centered>
      <Moving
        style={styles.productiveDay}
        opacity={{ 0: 0, 1000: 1, 8400: 1, 9400: 0 }}
        x={{ 8400: 0, 9400: -100 }}
        y={{ 4400: 60, 5400: 0 }}
      >
        <Line size={24} weight={FontWeight.W600} textStyles={{ highlight: styles.struck }}>
          {CoreI18n.t(isSnapshotMode ? 'Wrapped24_Story4_title_snapshot' : 'Wrapped24_Story4_title')}
        </Line>
        <CalendarSheet date={DateService.getDate(wrappedData.mostProductiveDay.date)} />
        <Moving opacity={{ 4400: 0, 5400: 1 }}>
          <Line size={24} weight={FontWeight.W600} color="#000000">
            {CoreI18n.t(
              isSnapshotMode ? 'Wrapped24_Story4_studiedCards_snapshot' : 'Wrapped24_Story4_studiedCards',
            )}
          </Line>
          <Line size={40} color="#000000">
            {CoreI18n.t('Wrapped24_Stories_cards', { cards: wrappedData.mostProductiveDay.count })}
          </Line>
          {/* Hidden in shared pictures, but still in the layout, so that nothing moves while one is taken. */}
          <Line
            size={24}
            weight={FontWeight.W600}
            color="#000000"
            style={[styles.kudos, isSnapshotMode && styles.hidden]}
          >
            {CoreI18n.t('Wrapped24_Story4_kudos')}
          </Line>
        </Moving>
      </Moving>
    </Centered>
    <Moving style={[StyleSheet.absoluteFill, styles.lilac]} opacity={{ 8400: 0, 9400: 1 }} />
  </PageFrame>
)

export const Story5 = () => (
  <PageFrame backgroundColor={LILAC}>
    <Centered>
      <Moving opacity={{ 0: 0, 1000: 1, 3000: 1, 3800: 0 }} y={{ 3000: 0, 3800: -60 }}>
        <Line size={24} weight={FontWeight.W600} color="#000000">
          {CoreI18n.t('Wrapped24_Story5_title')}
        </Line>
      </Moving>
    </Centered>
  </PageFrame>
)

type DeckRowProps = { place: number; name: string; count: number }

const DeckRow = ({ place, name, count }: DeckRowProps) => (
  <View style={styles.deckRow}>
    <Line size={32} color="#000000">
      {String(place)}
    </Line>
    <View style={styles.deck}>
      <Line size={20} weight={FontWeight.W600} color="#000000" numberOfLines={1} style={styles.deckText}>
        {name}
      </Line>
      <Line size={16} weight={FontWeight.W500} color="#97979B" style={styles.deckText}>
        {CoreI18n.t('Wrapped24_Story5_cardLearnt', { cards: count })}
      </Line>
    </View>
  </View>
)

export function Story5a({ wrappedData, isSnapshotMode, size }: StoryPageProps) {
  const moon = getMoonPlace(size)
  return (
    <PageFrame backgroundColor={LILAC} isSigned={isSnapshotMode}>
      <Centered>
        <Moving
          style={[MOONLIGHT, { width: moon.size, height: moon.size, borderRadius: moon.size / 2 }]}
          opacity={{ 200: 0, 1700: 1 }}
          y={{ 200: size.height, 1700: moon.setting }}
        >
          <Moon />
        </Moving>
      </Centered>
      <Centered>
        <Moving
          style={styles.decks}
          opacity={{ 0: 0, 1500: 1, 4700: 1, 6200: 0 }}
          y={{ 0: 150, 1500: 0, 4700: 0, 6200: -150 }}
        >
          <Line size={32} color="#000000">
            {CoreI18n.t(isSnapshotMode ? 'Wrapped24_Story5_topDecks_snapshot' : 'Wrapped24_Story5_topDecks')}
          </Line>
          {wrappedData.mostProductiveDecks.map(({ deck_name, count }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the place is what tells two decks of one name apart
            <DeckRow key={index} place={index + 1} name={deck_name} count={count} />
          ))}
        </Moving>
      </Centered>
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  productiveDay: { alignItems: 'center', gap: 64 },
  struck: { textDecorationLine: 'line-through' },
  sheet: {
    width: 210,
    height: 210,
    borderRadius: 32,
    backgroundColor: '#FFFFFF',
    shadowColor: '#000000',
    shadowOpacity: 0.12,
    shadowRadius: 24,
    shadowOffset: { width: 0, height: 4 },
  },
  month: {
    height: 63,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: '#FF3434',
  },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  kudos: { marginTop: 24 },
  hidden: { opacity: 0 },
  lilac: { backgroundColor: LILAC },
  decks: { width: 315, gap: 24 },
  deckRow: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  deck: {
    flex: 1,
    height: 67,
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
  },
  deckText: { textAlign: 'left' },
})
