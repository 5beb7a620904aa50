import type { Language } from '@core/Localisation/types'

/** Words with which people ask for a topic, by the language of the prompt: "os" are bones in French. */
export const FILLING: Readonly<Record<Language, string>> = {
  en: `a about adults after all an and answers ap aqa are as at basic basics be because beginner beginners build by
    can card cards cbse ch chapter class college concepts could course create deck definition definitions detail
    do does dummies easy edexcel elementary essentials everything exam exams explain explained facts final finals
    flash flashcard flashcards for freshman from fun fundamentals gcse generate get give got grade graders guide has
    have help high homework honors honours how i ib igcse important in interesting intro introduction is it its key
    kids know ks learn lesson level levels list main make mcat me memorise memorize middle midterm more most my ncert
    need notes ocr of on or our overview please pm prep prepare questions quiz review revise revision s school schoolers
    semester sheet should simply since some son soon stage step student students study studying summary teach tell ten
    term terms test tests th that the their to today tomorrow topic trivia undergraduate understand university us
    versus vocab vocabulary vs want what when which while who why with wjec word words worksheet would year you your`,
  de: `ab abi abitur abiturwissen abschlussprüfung alle alles an anfänger antworten arbeit arbeitsblatt auf aus
    ausbildung bachelor bald basiswissen bedeutet begriffe bei berufsschule bitte brauche braucht das deck
    definitionen dem den der des die du dummies ein eine einem einen einer einfach einführung erfahren erkläre erklärt
    erstell erstelle erwachsene es fachbegriffe fachoberschule fakten fortgeschrittene frag fragen für gerade
    gesamtschule gib gibt gk grundbegriffe grundkurs grundlagen grundschule grundschüler grundwissen gymnasium habe
    halte hauptschule hausaufgabe helfen hilf hilfe ich ihk ihre im in interessante ist kannst kapitel karte
    karteikarten karten kinder klasse klassenarbeit klausur klausurvorbereitung kurs kurz leistungskurs lerne lernen
    lernkarten lernt lernzettel lk mach man matura mehr mein meine merken merksätze mich mir mit mittelschule
    mittelstufe möchte morgen muss nach nächste oberstufe prüfung prüfungsvorbereitung quiz quizfragen realschule
    referat schreibe schule schüler sek sekundarstufe semester sind spickzettel steckbrief studenten studium test
    thema üben über überblick übersicht übungen um und uni unterricht unterstufe vokabeln volksschule vom von vortrag
    was welche welcher welches wichtige wichtigste wichtigsten wie wiederholen wiederholung wir wörter wortschatz zehn
    zu zum zur zusammenfassung`,
  es: `a adultos al aprender aprenderme apuntes avanzado ayuda ayúdame ayudar bachillerato básica básicas básico
    básicos capítulo clase como con conceptos crea créame cuál cuáles cuestionario curso dame de debo definiciones del
    desde diez dummies e ebau el en es escuela eso esquema estoy estudiando estudiantes estudiar evau examen explica
    explicada explicado exposición fácil favor fichas flashcards genera gustaría haz hazme importante importantes
    introducción la las lección lo los mañana más mazo me memorizar mi necesito niños nivel nombres o palabras para
    pau por pregúntame preguntas prepa prepárame preparatoria primaria principales principiantes puedes qué quiero
    quisiera repasar repaso respuestas resumen saber se secundaria selectividad semana significa sobre son su sus
    tabla tarea tarjetas tema tengo términos tiene todo todos un una universidad vocabulario y`,
  fr: `a adultes ai aide aider aimerais apprend apprendre apprends au aux avec bac base bases brevet bts c cartes ce
    chapitre cinquième classe cm collège comment contrôle cours cp crée créer d dans de débutant débutants définitions
    demain des dis dix donne du e école élémentaire ème en enfants ère essentiel est et étudiants étudie éval examen
    expliqué explique expliquée expliquées expliqués exposé facile fais faut fiche fiches flashcards il interro
    interroge introduction j je l la le leçon les leur leurs licence liste lycée ma me mémoriser mes moi mon mots nde
    niveau noms notions nuls ou paquet par peux plaît pour primaire principaux qcm qu quatrième que quel quelle quelles
    quels questions qui quiz réponses résumé révise réviser révision révisions s savoir semaine signifie simplement
    sixième sont stp sur svp te termes terminale thème tous tout troisième tu un une université veux vocabulaire`,
  pt: `a adultos ajuda ajudar ajude amanhã ano ao aos aprenda aprender as assunto aula baralho básica básico básicos
    bimestre capítulo cartões com como conceitos crianças criar crie curiosidades curso da das de definições dez
    do dos e em enem ensino escola estou estudando estudantes estudar eu explicada explicado explique faça fácil
    faculdade fatos favor fichas flashcards gerar gere gostaria importante importantes iniciantes introdução
    leigos lição lista mais me médio memorizar meu minha na nas nível no nomes nos o os palavras para perguntas
    pergunte pode por preciso principais prova quais qual que quero questionário questões quiz respostas resumo
    revisão são secundário semana semestre seu seus significa simples sobre sua suas tem tema tenho termos teste todos
    tudo um uma universidade vestibular vocabulário você vou`,
  ja: `です ます ください ですか したい ほしい 知りたい 作りたい 学びたい 覚えたい について ための こと もの 何 作って 作成して 教えて 覚える 学ぶ 勉強 お願い 入門 基本 基礎 初心者 カード
    暗記 単語 単語帳 用語 重要 一覧 意味 問題 試験 期末 テスト 受験 対策 まとめ 高校 高校生 中学 中学校 中学生 小学校 小 小学生 大学 授業 年 年生 明日 今日 枚 個 問 て に と
    の は を が で へ も や 覚えないといけない あります しています 復習 練習 苦手 知識 定期 中間 クイズ 得意
    一問一答 用語集 語句 要点 ポイント フラッシュカード から 向け 子ども 子供 大人 わかりやすく 第 章 予習 ノート 全て 宿題 一年生 二年生 三年生`,
}

/**
 * Words with which people speak of themselves, their family and their school. They can belong to a topic, as in "Father's
 * Day", so they are left out only of prompts that give no cards with them.
 */
export const SMALL_TALK: Readonly<Record<Language, string>> = {
  en: `afternoon again already also always am anyone anything app ask aunt back bad badly become been before best
    better big boring boyfriend brother brush but came catch coming confused cousin dad daughter day did
    difficult doctor doing don done easily easy else evening ever every everyone exactly fail failed failing
    feeling few finally find first forget forgetting forgot friday friend fun girlfriend gives go going gonna
    good granddaughter grandfather grandma grandmother grandson guy hard hate he hello her here hi him his home
    hour husband idea if just keep kid kill last late learned learning let like little ll look looking lost love
    m many missed mix mom monday month morning much mum must near nephew nervous never next nice niece night no
    not nothing now off old only oral parent pass person practice practise preparing problem professor pupil put
    quick quickly re really remember retake review revising roommate said saturday say second semester she short
    sister so someone something start started starting struggling stuck stuff suck summer sunday sure t take
    taking teacher team terrible tested thank there thing think this those three thursday time together told
    tonight too trouble try trying tuesday tutor twin two u uncle until up useful ve very wanna was way we
    wednesday week weekend well were where whole wife will worried wrong yesterday`,
  de: `abend aber abfragen ahnung alles als also am andere anfangen angefangen app ärztin auch auffrischen
    auswendig beginnt beim bereitet besser beste bestehen besten bester bin bis bisschen bleibt brauchen bruder
    cousin cousine damit dank danke dann dass dein denn dienstag diese diesem diesen dieser dir donnerstag dran
    drei durchgefallen echt einfachen eltern endlich enkel enkelin er etwas fach ferien fragen fragt frau freitag
    freund freundin früh ganz ganze gar gehen geht genau gerade gern gerne gesagt gestern große großeltern großen
    gut guten hab haben hallo hat hatte hausaufgaben heute hier ihm ihn ihnen ihr ihren immer ja jahr jede jeden
    jemand jetzt junge kann kapiert kein keine keinen kind klar kleine kleiner komme kommt können könnte könntest
    krank kurze langweilig lehrer lehrerin leicht leider lerne leute lieben lustige machen macht mal mama mann
    meinem meinen meiner meint mitbewohner mittwoch monat montag mündliche müssen mutter nachhilfe nachmittag
    nächsten nacht neffe nervös neue nicht nichte nie noch nochmal note noten null nur oder oma onkel opa paar
    papa problem probleme professor prüfungen sagt samstag schlecht schlechte schnell schon schreiben schreibt
    schüler schülerin schwer schwester sehen sehr sein seine seinen seit sich sie sohn soll sollte sonntag stunde
    stunden suche super tante tochter total uns unser unsere unserem unseren vater vergessen vergisst verstehe
    verstehen versteht verwechsle verwirren viel vielen vielleicht vierte vor vorbereiten wann war wäre weg weil
    weiß wenn werden wieder will wirklich wissen wo woche wochen wochenende wollen würde zeit zusammen zwei
    zweiten`,
  es: `abuela abuelo aburrida aburrido ahora algo alguien alguna alumna alumno amiga amigo antes años aplicación
    aprende aprendiendo aprobar así aunque ayer bien buena bueno busco cada casa chica chico colegio compañera
    compañero confundo control corta creo cuando cuánto cuesta deberes debería después dice difícil dijo
    divertida domingo dónde dos ella ellos empezar empieza empiezo encanta encantaría entender entiende entiendo
    entre esta estamos están este estos estoy estudia estudiando estudio exactamente fácil falté fin final forma
    fueron gracias grande hace hacer hay he hermana hermano hija hijo hola hora hoy idea ir jueves juntos le les
    lunes madre maestra maestro mal mala malo mamá marido médica mejor mejorar memorizar mes miércoles mis muchas
    mucho mujer muy nada necesita nerviosa nervioso ni nieta nieto no noche nos nosotros notas novia novio
    nuestra nuestro nueva nuevo nunca olvida olvidado otra otro padre papá pasar pequeña pequeño perdido pero
    piso poco podrías porque practicar pregunta preguntar preparando preparar prima primer primo problema profe
    profesor profesora próxima próximo prueba puede puedo queda queremos quiere quieren quinto rápido realmente
    recomendó recuperación sábado saber segundo semanas semestre sepa séptimo ser si siempre sobrina sobrino solo
    soy suspendió tan tarde tarea tenemos tener tía tiempo tienen tío toda todavía todo tres trimestre última va
    vamos van verano viene viernes voy ya yo`,
  fr: `aime alors améliorer ami amie an ans appli après arrive as aujourd aussi avait avance avant avez avoir
    avons beaucoup besoin bien bientôt bon bonjour bonne ça car cet cette ceux chaque cherche chose colocataire
    commence commencent commencer comprend comprendre confonds connaissances conseillé copain copine courte
    cousin cousine déjà depuis dernier deux devoirs devons difficile dimanche dit dois doit doivent donc dormi
    école élève elle encore end enfin ensemble essaie été être étudie étudier étudions eu exactement expliquer
    facile façon faire fait femme fille fils fin fois frère garçon grand gros grosse heure hier ils interroger
    jamais jeudi jour leçons lundi m madame maintenant mais maison maîtresse mal maman mardi mari matin mauvais
    mauvaise médecin meilleur meilleure même merci mercredi mère mieux mois moyen n ne neveu nièce note notre
    nous nouveau nuit nul nulle on oncle ont oral oublie papa parce parents partir pas passer perdu perdue père
    petit petite peu peut plaît plus pourrais premier prendre prépare préparer problème prochain prochaine prof
    professeur progresser promis quand quelqu quelque question quoi rafraîchir raté repasser reprends reste
    retenir revoir rien sais sait samedi sans savoir semestre service ses si sœur soir son stresse suis tante
    toujours toute travail très trois trop trouve truc va vacances vais vendredi veut vient vite vont voudrais
    voulons vous vraiment vu week y`,
  pt: `adoraria agora ainda algo alguém alguma aluna aluno amiga amigo anos antes aplicativo aprende aprendendo
    até avó bem boa bom cada casa chato coisa colega colégio começa começar começo confundo confusa curtos
    decorar dela dele depois desde deu devo difícil dificuldade disse diz dois domingo duas ela ele entende
    entender entendo era espera esposa esposo esquece essa esse esta estamos estão este estou estuda estudando
    exatamente existe explica fácil faço faz fazer férias filha filho fim final foi fui gente grande há hoje hora
    ir irmã irmão já jeito juntos lição mãe mal mamãe manhã marido mas médica melhor melhorar mês meus mim muita
    muito mulher nada namorada namorado não nem nervosa nervoso nesta neste neta neto ninguém noite nossa nosso
    notas nova novo nunca obrigada obrigado oi olá ontem ou outra outro pai papai passar pela pelo pequeno
    perdida perdido perguntar poderia porque pouco precisa precisamos preparando preparar prima primeira primo
    problema procuro professor professora provas próxima próximo quando quanto quarta quarto quase quer queremos
    queria quinta rápido realmente recuperação relembrar revisar ruim ruins sábado saber saiba sala se segunda
    sei semanas sempre ser sexta si sinceramente só sobrinha sobrinho sou também tão tarde tarefa te temos tempo
    tento ter terça testar tia tio tirei tiro toda todo trabalho treinar três tudo turma última umas uns vai
    vamos vão vem vez`,
  ja: `あっ あと アプリ ありま ある いい いけ いけない いつも いま いる うち え お おく おじいちゃん おばあちゃん
    お父さん お母さん から き く ください クラス けど ござ この こんにちは さ さっぱり じいちゃん しか して しな
    しない しま すか ずっと する すると せ せん そう その だ たく たち たら つ つまらない でき できる ですが では
    どうしても とき とても な なけれ なので なら ならない なり なる ので ば ばあちゃん べ まずい ませ ません まで
    まれ もう もう一度 もっと やっと よう よく よろしく らしい られ ルームメイト れ わから わかり われ ん んで
    悪い 違 医者 一緒 一緒に 一番 甥 何も 夏休み 家 火曜日 学 学期 学校 簡単 間 帰 休 急い 緊張 金曜日 兄 月曜日
    言っ 言わ 午後 後 後に 口頭 好き 今 今月 今週 困っ 混乱 再試 妻 歳 残 始まり 始め 始める 姉 子 子供 子供たち
    思い 私 持 時に 時間 次 質問 取 取り 手伝う 手伝っ 受け 習う 習っ 週 週間 週末 宿題 塾 出 準備 初めて 助け 小
    寝 心配 新しい 親 水曜日 生徒 説明 先 先生 前 全員 全然 全部 早く 息子 孫 大 大きな 大好き 大変 探し 短い 朝
    弟 徹夜 点 土曜日 怒 難しい 日曜日 彼 彼氏 彼女 必要 夫 父 分から 分かり 母 方法 忘れ 僕 本当 本当に 妹 毎週
    毎日 娘 姪 木曜日 夜 友達 来月 来週 落ち 落とし 理解 両親`,
}
