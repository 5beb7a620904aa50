import type { Language } from '@core/Localisation/types'

/** Words with which people ask for a topic, by the language of the prompt: "os" are bones in French. */
export const FILLING: Readonly<Record<Language, string>> = {
  en: `a about after all an and ap aqa are as at basic basics be because beginner beginners by can card cards
    chapter class college course create deck definitions do does edexcel elementary exam exams explain facts final
    finals flashcard flashcards for from gcse generate get give grade have help high homework how i ib important in
    introduction is it key kids know ks learn level list main make me midterm most my need of on or our please
    questions quiz revise revision s school since some study studying teach tell term terms test tests th that the
    to today tomorrow topic understand university us vocab vocabulary want what when which while who why with word
    words year you your`,
  de: `abi abitur alle an arbeit auf aus ausbildung bedeutet begriffe bei berufsschule bitte brauche das dem den der
    des die du ein eine einem einen einer erkläre erstelle fakten für gib grundbegriffe grundlagen grundschule
    gymnasium hauptschule helfen hilf hilfe ich im in ist kannst karte karteikarten karten klasse klassenarbeit
    klausur kurs lernen lernkarten mach man matura mein meine mir mit mittelschule möchte morgen nach oberstufe
    prüfung realschule schreibe schule sekundarstufe semester sind studium test thema über um und unterricht
    vokabeln vom von was welche welcher welches wichtige wichtigsten wie wir wörter wortschatz zu zum zur`,
  es: `a al aprender ayuda ayudar bachillerato básica básico clase como con conceptos crea cuál cuáles curso dame de
    del ebau el en es escuela eso estudiar evau examen explica haz hazme importantes introducción la las lección lo
    los mañana más me mi necesito nombres para palabras por prepa preparatoria primaria principales puedes qué
    quiero repasar se secundaria selectividad semana significa sobre son su sus tabla tarjetas tema tengo términos
    todos un una universidad vocabulario y`,
  fr: `a ai aide aider apprendre au aux avec bac base bases brevet c cartes ce classe cm collège comment contrôle
    cours crée d dans de demain des du e ème en est et examen explique fais fiches flashcards introduction j je l la
    le les leçon liste lycée ma me mes moi mon mots nde notions ou par peux pour primaire principaux qu que quel
    quelle quelles quels qui réviser révisions s semaine signifie sont sur termes terminale tous tu un une
    université veux vocabulaire`,
  pt: `a ajuda ajudar amanhã ano ao aos aprender as aula básica básico cartões com como conceitos crie curso da das
    de do dos e em enem ensino escola estudar eu explique faça faculdade flashcards fundamental gere importantes
    introdução lista mais me meu médio minha na nas no nos o os palavras para pode por preciso principais prova
    quais qual que quero resumo são secundário semana significa sobre sua tema tenho termos teste todos um uma
    universidade vestibular vocabulário`,
  ja: `です ます ください ですか したい ほしい 知りたい 作りたい 学びたい 覚えたい について ための こと もの 何 作って 作成して 教えて 覚える 学ぶ 勉強
    お願い 入門 基本 基礎 初心者 カード 暗記 単語 単語帳 用語 重要 一覧 意味 問題 試験 期末 テスト 受験 対策 まとめ 高校 高 高校生 中学 中 中学校
    中学生 小学校 小 小学生 大学 授業 年 年生 明日 今日 枚 個 問 て に と の は を が で へ も や`,
}
