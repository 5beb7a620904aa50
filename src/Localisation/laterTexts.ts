import '@core/Localisation/laterTexts'
import { translationTable } from '@core/Localisation/TranslationTable'
import { appDictionaries } from './Dictionaries'
import { laterEnglish } from './Dictionaries/en/later'

translationTable.addEnglish(appDictionaries, laterEnglish)
