/** What stands for a subject, by its article. Names have none, and may be those of people. */
const PRONOUNS: Readonly<Record<string, string>> = {
  The: 'It',
  An: 'It',
  Der: 'Er',
  Die: 'Sie',
  Das: 'Es',
  Eine: 'Sie',
  Le: 'Il',
  Un: 'Il',
  La: 'Ella|Elle',
  Une: 'Elle',
  El: 'Él',
  O: 'Ele',
  A: 'It|Ela',
  '': 'It|He|She|Er|Sie|Il|Elle|Él|Ella|Ele|Ela',
}

/** "The heart is a muscle", "Napoleon was a general" */
const DEFINITION = new RegExp(
  `^(?:(${Object.keys(PRONOUNS).join('|')}) )?(?!Th[ei]s )(\\p{L}[^,;:.()]{1,40}?) ` +
    '(?:is|was|ist|war|est|était|es|fue|é|foi) (?:an?|how|the|eine?|de[rs]|die|das|una?|une|el|l[ae]|uma?|o) ',
  'u',
)

/** Spanish and Portuguese need no pronoun: "Nació en Caracas". */
const VERB = '(?=(?:\\p{L}+ó|É|Está|Foi|Fue|Morreu|Nace|Nasceu|Tem|Tiene|Vive) )'

/** "It is thought that", "Es gibt" and "Il y a" speak of nothing before them. */
const IMPERSONAL = '(?!(?:is|was) \\p{L}+ (?:that|to) |gibt |y a |faut |existe )'

/** "The heart is a muscle. It has four chambers": alone on a card, the second sentence must say what it is about. */
export function nameSubjects(sentences: readonly string[]) {
  let [article = '', subject = ''] = ['']
  return sentences.map(text => {
    const pronoun = new RegExp(`^(?:(?:${PRONOUNS[article]}) |${VERB})${IMPERSONAL}`, 'u')
    if (subject && pronoun.test(text)) {
      const rest = text.replace(pronoun, '')
      return `${article} ${subject} ${rest.charAt(0).toLowerCase()}${rest.slice(1)}`.trim()
    }
    ;[, article = '', subject = ''] = DEFINITION.exec(text) ?? []
    return text
  })
}
