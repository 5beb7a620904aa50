import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ArchivedDecksList } from '@core/Components/Decks/ArchivedDecks/ArchivedDecksList'

export default function DecksArchiveScreen() {
  return (
    <BaseScreen background="gray">
      <ArchivedDecksList />
    </BaseScreen>
  )
}
