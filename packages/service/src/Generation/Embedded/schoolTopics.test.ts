import { join } from 'node:path'
import { toPlainLines } from '../../Cards/toPlainText.ts'
import { readStockDeck } from '../../Library/readStockDeck.ts'
import { makeCards } from './makeCards.ts'

const LIBRARY = join(import.meta.dirname, '../../../library')

/** The deck that must answer, or what the first cards must say where a deck has only a few on the topic. */
type Expected = string | RegExp

/** What students type, by their language. */
const TOPICS: Record<string, readonly [prompt: string, Expected][]> = {
  en: [
    ['ohms law', /Ohm/],
    ['volcanoes', 'volcanoes-en'],
    ['fractions', 'fractions-en'],
    ['colours in french', /rouge/],
    ['cellular respiration', 'cell-respiration-en'],
    ['the nervous system', 'nervous-system-en'],
    ['water cycle', 'water-cycle-en'],
    ['genetics', 'genetics-en'],
    ['human rights', 'human-rights-en'],
    ['ancient egypt', 'ancient-egypt-en'],
    ['supply and demand', /demand/],
    ['capitals of africa', 'africa-en'],
    ["newton's laws of motion", /Newton/],
    ['photosynthesis', 'photosynthesis-en'],
    ['french revolution', 'french-revolution-en'],
    ['ww2', 'second-world-war-en'],
    ['periodic table', 'elements-en'],
    ['pythagorean theorem', /Pythagoras/],
    ['irregular verbs', 'workbook-english-verbs'],
    ['parts of the body', 'organs-en'],
  ],
  de: [
    ['Ohmsches Gesetz', /Ohmsches Gesetz/],
    ['Vulkane', 'volcanoes-de'],
    ['Bruchrechnung', 'fractions-de'],
    ['Farben auf Englisch', /red/],
    ['Zellatmung', 'cell-respiration-de'],
    ['Nervensystem', 'nervous-system-de'],
    ['Wasserkreislauf', 'water-cycle-de'],
    ['Genetik', 'genetics-de'],
    ['Menschenrechte', 'human-rights-de'],
    ['Altes Ägypten', 'ancient-egypt-de'],
    ['Angebot und Nachfrage', /Nachfrage/],
    ['Hauptstädte Afrika', 'africa-de'],
    ['Newtonsche Gesetze', /newtonsches Gesetz/],
    ['Photosynthese', 'photosynthesis-de'],
    ['Französische Revolution', 'french-revolution-de'],
    ['2. Weltkrieg', 'second-world-war-de'],
    ['Periodensystem', 'elements-de'],
    ['Satz des Pythagoras', /Satz des Pythagoras/],
    ['unregelmäßige Verben', 'workbook-english-verbs-de'],
    ['Körperteile', 'organs-de'],
  ],
  es: [
    ['ley de ohm', /Ley de Ohm/],
    ['los volcanes', 'volcanoes-es'],
    ['fracciones', 'fractions-es'],
    ['los colores en inglés', /red/],
    ['respiración celular', 'cell-respiration-es'],
    ['sistema nervioso', 'nervous-system-es'],
    ['el ciclo del agua', 'water-cycle-es'],
    ['genética', 'genetics-es'],
    ['derechos humanos', 'human-rights-es'],
    ['antiguo egipto', 'ancient-egypt-es'],
    ['oferta y demanda', /Demanda/],
    ['capitales de áfrica', 'africa-es'],
    ['leyes de newton', /Newton/],
    ['fotosíntesis', 'photosynthesis-es'],
    ['la revolución francesa', 'french-revolution-es'],
    ['segunda guerra mundial', 'second-world-war-es'],
    ['tabla periódica', 'elements-es'],
    ['teorema de pitágoras', /Teorema de Pitágoras/],
    ['verbos irregulares', 'workbook-english-verbs-es'],
    ['partes del cuerpo', 'organs-es'],
  ],
  fr: [
    ["loi d'ohm", /Loi d’Ohm/],
    ['les volcans', 'volcanoes-fr'],
    ['les fractions', 'fractions-fr'],
    ['les couleurs en anglais', /red/],
    ['respiration cellulaire', 'cell-respiration-fr'],
    ['système nerveux', 'nervous-system-fr'],
    ["le cycle de l'eau", 'water-cycle-fr'],
    ['génétique', 'genetics-fr'],
    ["droits de l'homme", 'human-rights-fr'],
    ['égypte antique', 'ancient-egypt-fr'],
    ["l'offre et la demande", /Demande/],
    ["capitales d'afrique", 'africa-fr'],
    ['lois de newton', /Newton/],
    ['photosynthèse', 'photosynthesis-fr'],
    ['révolution française', 'french-revolution-fr'],
    ['2ème guerre mondiale', 'second-world-war-fr'],
    ['tableau périodique', 'elements-fr'],
    ['théorème de pythagore', /Théorème de Pythagore/],
    ['verbes irréguliers', 'workbook-english-verbs-fr'],
    ['parties du corps', 'organs-fr'],
  ],
  pt: [
    ['lei de ohm', /lei de Ohm/],
    ['vulcões', 'volcanoes-pt'],
    ['frações', 'fractions-pt'],
    ['cores em inglês', /red/],
    ['respiração celular', 'cell-respiration-pt'],
    ['sistema nervoso', 'nervous-system-pt'],
    ['ciclo da água', 'water-cycle-pt'],
    ['genética', 'genetics-pt'],
    ['direitos humanos', 'human-rights-pt'],
    ['egito antigo', 'ancient-egypt-pt'],
    ['oferta e demanda', /demanda/],
    ['capitais da áfrica', 'africa-pt'],
    ['leis de newton', /lei de Newton/],
    ['fotossíntese', 'photosynthesis-pt'],
    ['revolução francesa', 'french-revolution-pt'],
    ['segunda guerra mundial', 'second-world-war-pt'],
    ['tabela periódica', 'elements-pt'],
    ['teorema de pitágoras', /Teorema de Pitágoras/],
    ['verbos irregulares', 'workbook-english-verbs-pt'],
    ['partes do corpo', 'organs-pt'],
  ],
  ja: [
    ['オームの法則', /オームの法則/],
    ['火山', 'volcanoes-ja'],
    ['分数', 'fractions-ja'],
    ['英語の色', /red/],
    ['細胞呼吸', 'cell-respiration-ja'],
    ['神経系', 'nervous-system-ja'],
    ['水の循環', 'water-cycle-ja'],
    ['遺伝', 'genetics-ja'],
    ['人権', 'human-rights-ja'],
    ['古代エジプト', 'ancient-egypt-ja'],
    ['需要と供給', /需要/],
    ['アフリカの首都', 'africa-ja'],
    ['ニュートンの運動の法則', /ニュートン/],
    ['光合成', 'photosynthesis-ja'],
    ['フランス革命', 'french-revolution-ja'],
    ['第二次世界大戦', 'second-world-war-ja'],
    ['周期表', 'elements-ja'],
    ['三平方の定理', /三平方の定理/],
    ['不規則動詞', 'workbook-english-verbs-ja'],
    ['体の部位', 'organs-ja'],
  ],
}

const SCHOOL_YEARS: Record<string, string> = {
  en: 'grade 9',
  de: 'Klasse 8',
  es: '4º ESO',
  fr: '3ème',
  pt: '8º ano',
  ja: '中3',
}

const dropAccents = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')

function listFronts(text: string, language: string) {
  const request = { text, language, formats: ['definition'] as const, count: 20, known: [] }
  return makeCards(request).cards.map(({ front }) => front)
}

test.each(
  Object.entries(TOPICS).flatMap(([language, topics]) =>
    topics.map(([prompt, expected]) => [prompt, language, expected] as const),
  ),
)(
  '"%s" gives cards on it in "%s", without accents and with a school year too',
  (prompt, language, expected) => {
    const fronts = listFronts(prompt, language)
    expect(fronts.length).toBeGreaterThanOrEqual(10)
    if (typeof expected === 'string') {
      const { notes } = readStockDeck(LIBRARY, `${expected}.tsv`)
      expect(notes.map(({ front }) => toPlainLines(front))).toEqual(expect.arrayContaining(fronts))
    } else expect(fronts.slice(0, 3).join('\n')).toMatch(expected)
    // The marks of kana are no accents.
    if (language !== 'ja') expect(listFronts(dropAccents(prompt), language)).toEqual(fronts)
    expect(listFronts(`${prompt} ${SCHOOL_YEARS[language]}`, language)).toEqual(fronts)
  },
)
