import type { Language } from '@core/Localisation/types'

/** Words with which people ask for a topic, by the language of the prompt: "os" are bones in French. */
export const FILLING: Readonly<Record<Language, string>> = {
  en: `a about after all an and ap are as at basic basics be because beginner beginners by can card cards chapter
    class college course create deck definitions do does exam exams explain facts final finals flashcard flashcards
    for from gcse generate get give grade have help high how i important in introduction is it key know learn list
    main make me most my need of on or our please questions quiz revise revision s school since some study studying
    teach tell term terms test tests that the to today tomorrow topic understand university us vocab vocabulary want
    what when which while who why with word words year you your`,
  de: `abi abitur alle an arbeit auf aus ausbildung bedeutet begriffe bei bitte brauche das dem den der des die du
    ein eine einem einen einer erkläre erstelle fakten für gib grundbegriffe grundlagen gymnasium helfen hilf hilfe
    ich im in ist kannst karte karteikarten karten klasse klausur kurs lernen lernkarten mach man mein meine mir mit
    möchte morgen nach oberstufe prüfung schreibe schule semester sind studium test thema über um und unterricht
    vokabeln vom von was welche welcher welches wichtige wichtigsten wie wir wörter wortschatz zu zum zur`,
  es: `a al aprender ayuda ayudar bachillerato básica básico clase como con conceptos crea cuál cuáles curso dame de
    del el en es escuela estudiar examen explica haz hazme importantes introducción la las lección lo los mañana más
    me mi necesito nombres para palabras por principales puedes qué quiero repasar se selectividad semana significa
    sobre son su sus tabla tarjetas tema tengo términos todos un una universidad vocabulario y`,
  fr: `a ai aide aider apprendre au aux avec bac base bases c cartes ce classe collège comment contrôle cours crée d
    dans de demain des du e en est et examen explique fais fiches flashcards introduction j je l la le les leçon
    liste lycée ma me mes moi mon mots nde notions ou par peux pour principaux qu que quel quelle quelles quels qui
    réviser révisions s semaine signifie sont sur termes terminale tous tu un une université veux vocabulaire`,
  pt: `a ajuda ajudar amanhã ano ao aos aprender as aula básica básico cartões com como conceitos crie curso da das
    de do dos e em enem ensino escola estudar eu explique faça faculdade flashcards gere importantes introdução
    lista mais me meu médio minha na nas no nos o os palavras para pode por preciso principais prova quais qual que
    quero resumo são semana significa sobre sua tema tenho termos teste todos um uma universidade vestibular
    vocabulário`,
  ja: `です ます ください ですか したい ほしい 知りたい 作りたい 学びたい 覚えたい について ための こと もの 何 作って 作成して 教えて 覚える 学ぶ 勉強
    お願い 入門 基本 基礎 初心者 カード 暗記 単語 単語帳 用語 重要 一覧 意味 問題 試験 期末 テスト 受験 高校 中学 中学校 小学校 大学
    授業 年 年生 明日 今日 枚 個 問 て に と の は を が で へ も や`,
}
