import '@app/Localisation/laterTexts'
import { runHomeSagas } from '@core/Store/homeSagas'

// When this file is imported rather than when the home is drawn: its screens ask for decks as soon as they mount.
runHomeSagas()
