import { coreDictionaries } from './Dictionaries'
import { laterEnglish } from './Dictionaries/en/later'
import { translationTable } from './TranslationTable'

translationTable.addEnglish(coreDictionaries, laterEnglish)
