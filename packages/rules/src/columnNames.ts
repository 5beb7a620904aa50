/** What stands above the column of the words or questions in a table, in the app's languages. */
export const FRONT_NAME =
  /^(?:front|question|term|word|expression|kanji|vorderseite|frage|begriff|wort|anverso|pregunta|término|palabra|recto|terme|mot|frente|pergunta|termo|palavra|表|問題|質問|用語|単語|漢字)$/i
