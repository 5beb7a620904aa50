/** Words that tell nothing about the topic, in the languages of the library. "First words" are the vocabulary of a beginner. */
const FILLING = new Set(
  `a about all an and are basic basics card cards every first flashcard flashcards for from how important in
  introduction is key learn most my of on or steps that the their to vocab vocabulary what with word words works your
  alle auf aus begriffe das dem den der des die ein eine einführung erste ersten für grundbegriffe grundlagen im in lernen mit schritte
  und von vokabeln wichtigsten wie wortschatz wörter zu
  al aprender con conceptos cómo de del el en introducción la las los palabras para primeras todas todos un una vocabulario y
  apprendre au aux base bases comment d dans des du en et introduction l le les mots notions pour premiers sur tous toutes un une vocabulaire
  as básica básicas básico básicos com como conceitos da das do dos e em introdução noções o os palavras para primeiras todas todos um uma vocabulário à
  と に について の は はじめて を 一覧 基本 基礎 入門 カード 単語 年号 所在地`.split(/\s+/),
)

const SEGMENTER = new Intl.Segmenter('ja', { granularity: 'word' })

/** Japanese has no blanks between words. */
export const listTellingWords = (text: string) =>
  (text.toLowerCase().match(/\p{L}+|\d+/gu) ?? [])
    .flatMap(part => [...SEGMENTER.segment(part)].map(({ segment }) => segment))
    .filter(word => !FILLING.has(word) && !/^\d+$/.test(word))

/** Their beginnings, since "europäische" means what "Europas" does. */
export const listTopicWords = (text: string) =>
  new Set(
    listTellingWords(text).map(word =>
      word
        .normalize('NFD')
        .replace(/\p{M}/gu, '')
        .replace(/(?<=...)s$/, '')
        .slice(0, 6),
    ),
  )
