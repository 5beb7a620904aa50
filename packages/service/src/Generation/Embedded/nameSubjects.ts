/** "The heart is a muscle", "Napoleon was a general" */
const DEFINITION =
  /^(?!Th[ei]s )(\p{L}[^,;:.()]{1,50}?) (?:is|was|ist|war|est|était|es|fue|é|foi) (?:an?|how|the|eine?|de[rs]|die|das|una?|une|el|l[ae]|uma?|o) /u

/** Which pronouns stand for subjects with these articles. Names may be those of people. */
const PRONOUNS = [
  '(?:The|An?) .+\nIt',
  'Der .+\nEr',
  '(?:Die|Eine) .+\nSie',
  'Das .+\nEs',
  '(?:Le|Un) .+\nIl',
  '(?:La|Une) .+\nEll[ae]',
  'O .+\nEle',
  'A .+\nEla',
  '(?!(?:The|An?|D[aei][ers]|Eine?|L[ae]|Une?|O) ).+\n(?:It|S?[Hh]e|Er|Sie|Il|Ell[ae]|Él|El[ae])',
].join('|')

/** Spanish and Portuguese need no pronoun: "Nació en Caracas". */
const VERB = '(?:\\p{L}+ó|É|Está|Foi|Fue|Morreu|Nace|Nasceu|Tem|Tiene|Vive) '

/** "It is thought that", "Es gibt" and "Il y a" speak of nothing before them. */
const IMPERSONAL = '(?:is|was) \\p{L}+ (?:that|to) |gibt |y a |faut |existe '

const GOES_ON = new RegExp(`^(?:(?:${PRONOUNS}) |.+\n(?=${VERB}))(?!${IMPERSONAL})(.+)$`, 'u')

/** "The heart is a muscle. It has four chambers": alone on a card, the second sentence must say what it is about. */
export function nameSubjects(sentences: readonly string[]) {
  let subject = ''
  return sentences.map(text => {
    const [, rest] = GOES_ON.exec(`${subject}\n${text}`) ?? []
    if (rest) return `${subject} ${rest.charAt(0).toLowerCase()}${rest.slice(1)}`
    subject = DEFINITION.exec(text)?.[1] ?? ''
    return text
  })
}
