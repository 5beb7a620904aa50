import type { Language } from '@core/Localisation/types'

/** Words with which people ask for a topic, by the language of the prompt: "os" are bones in French. */
export const FILLING: Readonly<Record<Language, string>> = {
  en: `a about after all an and ap aqa are as at basic basics be because beginner beginners by can card cards chapter
    class college concepts could course create deck definitions do does edexcel elementary essentials everything exam
    exams explain facts final finals flashcard flashcards for from fundamentals gcse generate get give got grade has
    have help high homework how i ib important in intro introduction is it its key kids know ks learn level list main
    make me middle midterm most my need of on or our please prepare questions quiz revise revision s school should
    since some son soon student students study studying summary teach tell term terms test tests th that the their to
    today tomorrow topic understand university us versus vocab vocabulary vs want what when which while who why with
    word words would year you your`,
  de: `ab abi abitur abschlussprüfung alle an anfänger arbeit auf aus ausbildung bald bedeutet begriffe bei
    berufsschule bitte brauche braucht das dem den der des die du ein eine einem einen einer einfach einführung
    erfahren erkläre erklärt erstelle es fakten frag für gib gibt grundbegriffe grundlagen grundschule grundwissen
    gymnasium habe halte hauptschule helfen hilf hilfe ich ihre im in ist kannst karte karteikarten karten kinder
    klasse klassenarbeit klausur kurs lernen lernkarten lernt lernzettel mach man matura mehr mein meine merken mich
    mir mit mittelschule möchte morgen muss nach nächste oberstufe prüfung realschule referat schreibe schule
    sekundarstufe semester sind studium test thema üben über übungen um und uni unterricht vokabeln vom von was welche
    welcher welches wichtige wichtigste wichtigsten wie wiederholen wir wörter wortschatz zu zum zur zusammenfassung`,
  es: `a al aprender aprenderme apuntes ayuda ayudar bachillerato básica básico clase como con conceptos crea cuál
    cuáles cuestionario curso dame de debo del desde e ebau el en es escuela eso estudiantes estudiar evau examen
    explica favor fichas flashcards genera gustaría haz hazme importantes introducción la las lección lo los mañana
    más me mi necesito niños nombres o para palabras por prepa prepárame preparatoria primaria principales
    principiantes puedes qué quiero quisiera repasar repaso resumen se secundaria selectividad semana significa sobre
    son su sus tabla tarjetas tema tengo términos tiene todos un una universidad vocabulario y`,
  fr: `a ai aide aider aimerais apprend apprendre au aux avec bac base bases brevet c cartes ce classe cm collège
    comment contrôle cours crée créer d dans de débutant débutants demain des du e ème en enfants ère est et étudiants
    examen explique exposé fais faut fiche fiches flashcards il interro interroge introduction j je l la le les leçon
    leur leurs liste lycée ma me mes moi mon mots nde noms notions ou par peux pour primaire principaux qu que quel
    quelle quelles quels qui quiz résumé révise réviser révision révisions s semaine signifie sont sur termes
    terminale tous tout tu un une université veux vocabulaire`,
  pt: `a ajuda ajudar ajude amanhã ano ao aos aprenda aprender as aula básica básico cartões com como conceitos
    crianças criar crie curso da das de do dos e em enem ensino escola estudantes estudar eu explique faça faculdade
    favor fichas flashcards gerar gere gostaria importantes iniciantes introdução lista mais me meu médio
    minha na nas no nomes nos o os palavras para pode por preciso principais prova quais qual que quero questões
    resumo revisão são secundário semana semestre seu seus significa sobre sua suas tem tema tenho termos teste todos
    um uma universidade vestibular vocabulário você vou`,
  ja: `です ます ください ですか したい ほしい 知りたい 作りたい 学びたい 覚えたい について ための こと もの 何 作って 作成して 教えて 覚える 学ぶ 勉強 お願い 入門 基本 基礎 初心者 カード
    暗記 単語 単語帳 用語 重要 一覧 意味 問題 試験 期末 テスト 受験 対策 まとめ 高校 高校生 中学 中学校 中学生 小学校 小 小学生 大学 授業 年 年生 明日 今日 枚 個 問 て に と
    の は を が で へ も や 覚えないといけない あります しています 復習 練習 苦手 知識 定期 中間 クイズ 得意`,
}
