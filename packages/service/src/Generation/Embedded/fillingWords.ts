import type { Language } from '@core/Localisation/types'

/** Words that tell nothing about the topic, by the language of the prompt: "os" are bones in French. */
export const FILLING: Readonly<Record<Language, string>> = {
  en: `a about all an and ap are at basic basics be beginner beginners by can card cards causes chapter
    class college common concepts course dates deck definitions do easy effects events every everything
    exam examples exams facts final finals flashcard flashcards for from gcse give grade help high how
    human i ideas igcse important in introduction is it key learn learning lesson level list main make
    me meaning meanings module most my names need notes of on or order our out overview paper please questions quiz
    revise revision s school semester simple some steps students study studying summary table tables terminology terms test
    tests that the their them things to today tomorrow top topic unit university us useful vocab
    vocabulary want week what when which who why with word words works write year you your`,
  de: `abi abitur abschluss alle alles am an anfänger arbeit auf aus ausbildung azubi azubis b begriffe bei
    beispiele bitte das dem den der des die ein eine einem einen einer eines einfache einführung einstieg
    erkläre fachbegriffe fakten für gib grundbegriffe grundlagen grundwissen gymnasium häufige häufigsten
    hausaufgaben heute ich ihre ihren im in ist jahreszahlen kapitel karte karteikarte karteikarten karten
    klasse klassenarbeit klausur kurs leistungskurs lektion lernen lernkarte lernkarten mach mache machen
    man mein meine menschen menschliche menschlichen mir mit mittelstufe möchte morgen nach namen oberstufe
    prüfung realschule regeln reihenfolge schritte schule semester sind studium test thema über überblick um und
    unterricht ursachen vokabel vokabeln vom von was wichtige wichtigen wichtigsten wie will woche wort
    wörter wortschatz z zu zum zur zusammenfassung`,
  es: `a al algo aprender bachillerato básica básicas básico básicos causas clase colegio como comunes con
    conceptos consecuencias cómo cuáles curso dame datos de definiciones del ejemplos el ella en es
    escuela eso esta este estudiar examen examenes familia familias fechas frecuentes hacer haz hazme hoy humana humano
    importantes instituto introducción la las lección lo los mañana más me mi mis necesito nombres orden
    palabra palabras para por principales principiantes prueba que qué quiero repasar resumen se
    selectividad semana sobre son su sus tabla tablas tarjeta tarjetas tema términos todas todo todos un una unas
    unidad universidad unos vocabulario y`,
  fr: `a apprendre au aux avec bac base bases brevet c carte cartes causes ce ces chapitre classe collège
    comment concours conséquences contrôle courants cours créer d dans dates de débutant débutants
    définitions demain des donne du e école ème en ère est et examen exemples explique faire fais famille familles fiche
    fiches flashcards fonctionnement fréquents humain humaine importants interro introduction je l la le
    les leur leurs liste lycée ma me mes moi mon mot mots n nde noms notions on ordre ou par pour principales
    principaux qu que quels qui re résumé réviser révision révisions s semaine semestre sont sur table tableau tables termes
    terminale tle tous tout toutes un une université veux vocabulaire`,
  pt: `a amanhã ano ao aos aprender as até aula à básica básicas básico básicos capítulo cartão cartões
    causas colégio com como comuns conceitos consequências crie curso da das datas de definições do dos
    e em enem ensino escola estudar eu exemplos faculdade faça flashcards gere há hoje humana humano
    importantes iniciante iniciantes introdução isso lista mais me meu médio minha na nas no noções
    nomes nos o ordem os palavra palavras para pela pelo por preciso principais prova provas quais que quero
    resumo são semana ser série simulado sobre sua suas tabela tabelas tema termos teste todas todos um uma umas
    unidade uns vestibular vocabulário`,
  ja: `て と に の は を が で へ も や か た つい ついて について する し たい ため こと もの 作って 作る 教えて 覚える 覚えたい 学ぶ 勉強 ください 下さい お願い はじめて
    初めて 一覧 基本 基礎 入門 初心者 カード 暗記 単語 単語帳 用語 重要 まとめ 年号 所在地 問題 意味 種類 名前 例 たち 達 々 試験 テスト 受験 高校 中学 中学校 小学校 大学 年
    年生 学年 期末 中間 明日 今日 共通 枚 個 問 漢字 仕組み しくみ しく み 会話 言葉 使う フレーズ 級 入試`,
}
