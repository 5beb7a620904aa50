import type { MadeCard } from '../CardMaker.ts'
import type { TextCardFormat } from './cardsFromText.ts'
import { findTextLanguage } from './findTextLanguage.ts'
import { readText } from './readText.ts'
import { capitalise, dropBrackets } from './wording.ts'

interface Language {
  code: string
  /** "X is a Y": the term and its meaning. */
  definition: RegExp
  /** "Unter X versteht man Y", "Se llama X al Y". */
  naming?: RegExp
  /** "Den Abstand zweier Töne nennt man Intervall": the meaning and its term. */
  calling?: RegExp
  ask: (term: string) => string
}

const LANGUAGES: readonly Language[] = [
  {
    code: 'de',
    definition:
      /^(?!Die (?:beiden|meisten) )(?:(?:Der|Die|Das|Ein|Eine) (?=\p{L})|(?=\p{Lu}))([^,;:]{2,60}?) (?:ist|sind|war|waren) ((?:eine?[rs]?|der|die|das|jede[rs]?|\p{L}+, (?:die|der|das(?! heißt))) .+)$/u,
    naming: /^(?:Unter (?:(?:eine[mr]|de[mr]) )?|Als )([^,;:]{2,60}?) (?:versteht|bezeichnet) man (.+)$/u,
    calling: /^((?:Das|Den|Die|Eine?|Einen) .+) nennt man (?!das )(\p{L}[\p{L}-]+(?: \p{Lu}[\p{L}-]+)?)$/u,
    ask: term => `Was bedeutet „${term}“?`,
  },
  {
    code: 'es',
    definition:
      /^(?:(?:El|La|Los|Las|Una?) )?(\p{L}[^,;:]{1,60}?) (?:es|son|fue|era) ((?:una?|el|la|los|las|\p{L}+ que) .+)$/u,
    naming: /^Se (?:llama|denomina) ([^,;:]{2,60}?) al? (.+)$/u,
    ask: term => `¿Qué significa «${term}»?`,
  },
  {
    code: 'fr',
    definition:
      /^(?:(?:Le|La|Les|Une?) |L['’])?(\p{L}[^,;:]{1,60}?) (?:est|sont|était|fut|désigne(?= l['’]ensemble |.* (?:qui|que|dont|où) )) ((?:une? |le |la |les |l['’]|des? |d['’]).+)$/u,
    naming: /^On appelle ([^,;:]{2,60}?) ((?:une? |les? |la |l['’]).+)$/u,
    ask: term => `Que signifie « ${term} » ?`,
  },
  {
    code: 'pt',
    definition:
      /^(?:(?:O|A|Os|As|Uma?) )?(\p{L}[^,;:]{1,60}?) (?:é|são|foi|era) ((?:uma?|o|a|os|as|\p{L}+ que) .+)$/u,
    naming: /^Chama-se ([^,;:]{2,60}?) (?:ao |à |(?=[ao]s? ))(.+)$/u,
    ask: term => `O que significa “${term}”?`,
  },
  {
    code: 'nl',
    definition:
      /^(?:(?:De|Het|Een) )?(\p{L}[^,;:]{1,60}?) (?:is|zijn|was|waren) ((?:een|de|het|\p{L}+ (?:die|dat)) .+)$/u,
    ask: term => `Wat betekent ‘${term}’?`,
  },
  {
    code: 'ru',
    definition: /^([^,;:—–]{2,60}?) [—–-] (?:это )?(.+)$/u,
    ask: term => `Что такое «${term}»?`,
  },
  {
    code: 'ja',
    definition:
      /^([^、。はが]{1,20}?)(?:とは|は)、?(.{6,}?)(?:のこと)?(?:である|です|だ|(?<=こと|もの)を(?:いう|言う|いいます|言います))$/u,
    calling:
      /^(?!.*とは)([^、]{6,}?)(?:のこと)?を、?([^、を]{1,20})と(?:いう|言う|呼ぶ|いいます|言います|呼びます)$/u,
    ask: term => `「${term}」とは何ですか？`,
  },
]

/** In languages without rules, only lists and years are understood. */
const UNKNOWN: Language = { code: '', definition: /$^/, ask: term => term }

/** Undefined for English, which has rules of its own. */
export function findLanguage(text: string): Language | undefined {
  const found = findTextLanguage(text)
  return found === 'en' ? undefined : (LANGUAGES.find(({ code }) => code === found) ?? UNKNOWN)
}

const YEAR = /(?<!\d)1\d{3}(?!\d)|(?<!\d)20\d{2}(?!\d)/
const POINTS_ELSEWHERE =
  /^(?:er|sie|es|dies(?:e[mnrs]?)?|das(?= (?:ist|sind|war|wird|hat)\b)|dort|hier|él|ella|est[aeo]s?|il|elle|ils|elles|ce(?:ci|la|s|t|tte)?|ele|ela|isso|est[ea]s?|он[аио]?|это|эт(?:от|а|и)|これ|それ|この|その)(?:\s|(?<=[これその]))/iu

/** "Die Miete ist ein Beispiel dafür" */
const ENDS_ELSEWHERE = /(?<!\p{L})(?:dafür|davon|dazu|dabei|dagegen|de ello|disso|для этого)$/u

/** "Les signes sont la sueur et la pâleur" does not say of what. */
const VAGUE = new RegExp(
  `^(?:\\p{L}+ )?(?:${[
    'anzeichen|beispiele?|folgen?|gr[uü]nde?|merkmale?|stellen|symptome?|ursachen?|vorteile?|nachteile?|ziele?',
    'causas?|consecuencias?|ejemplos?|signos?|síntomas?|ventajas?',
    'avantages?|causes?|conséquences?|exemples?|signes?|symptômes?|zones?',
    'consequências?|exemplos?|sinais|sintomas?|vantagens?',
    '原因|症状|特徴|例|目的|結果|好発部位',
  ].join('|')})$`,
  'iu',
)

/** "Unter einem Oligopol versteht man einen Markt" */
const toNominative = (meaning: string) =>
  meaning.replace(/^([Ee]in|[Dd])en (?=\p{Lu})/u, (_, article) => `${article.replace(/^d$/i, 'der')} `)

/** "Die Republik war eine Demokratie und bestand von 1918 bis 1933" says two things. */
const SECOND_FACT =
  / (?:und (?:bestand|besteht|dient|gehört|hat|hatte|ist|liegt|war|wird|wurde)|y (?:es|era|fue|está|tiene)|et (?:a|est|était|fut)|e (?:é|era|foi|tem)) .*$/

function findDefinition(statement: string, { definition, naming, calling }: Language) {
  const [, described, name] = calling?.exec(statement) ?? []
  const [, term = name, meaning = described] = naming?.exec(statement) ?? definition.exec(statement) ?? []
  return term && meaning && !VAGUE.test(term)
    ? { term, meaning: toNominative(meaning.replace(SECOND_FACT, '')) }
    : undefined
}

/** Definitions and years of a text that is not in English. */
export function createCardsFromOtherLanguage(
  text: string,
  language: Language,
  formats: readonly TextCardFormat[],
): MadeCard[] {
  const { paragraphs, entries } = readText(text)
  const cards = new Map<string, MadeCard>()
  const explain = (term: string, meaning: string) => {
    const front = formats.includes('definition') ? capitalise(term) : language.ask(term)
    if (formats.some(format => format !== 'fill') && !cards.has(front))
      cards.set(front, { front, back: capitalise(meaning) })
  }
  for (const sentence of paragraphs.flatMap(({ sentences }) => sentences.flatMap(splitJapanese))) {
    if (POINTS_ELSEWHERE.test(sentence)) continue
    const statement = dropBrackets(sentence).replace(/(?<![.!?。])[.!?。]+$/, '')
    const found = findDefinition(statement, language)
    const year = YEAR.exec(sentence)?.[0]
    if (ENDS_ELSEWHERE.test(statement)) continue
    if (found) explain(found.term, found.meaning)
    else if (year && formats.includes('fill')) {
      const front = sentence.replaceAll(year, `{{c1::${year}}}`)
      cards.set(front, { front, back: '' })
    }
  }
  for (const { term, meaning } of entries) explain(term, meaning)
  return [...cards.values()]
}

/** Japanese has no blank between its sentences. */
const splitJapanese = (text: string) => text.match(/[^。]+。?/g) ?? []
