/** "The heart is a muscle", "Napoleon was a general", but not "There is a river", "Its shape is" or "What is the heart?" */
const DEFINITION =
  /^(?!.*\?$|(?:Dies|Est[aeo]|Her|Here|His|Its?|No|S[aou]|Son|Su[as]?|Seu|Th[ei]s|Their|There) )(\p{L}(?:(?! (?:que|that) )[^,;:.()]){1,50}?) (?:is|was|ist|war|est|était|es|fue|é|foi) (?:an?|how|the|eine?|de[rs]|die|das|una?|une|el|l[ae]|uma?|o) /u

/** Which pronouns stand for subjects with these articles. Names may be those of people. In "Es regnet", nothing is meant. */
const PRONOUNS = [
  '(?:The|An?) .+\nIt',
  'Der .+\nEr',
  '(?:Die|Eine) .+\nSie',
  'Das .+\nEs(?= (?:besitzt|besteht aus|enthält|hat) (?!sich))',
  '(?:Le|Un) .+\nIl',
  '(?:La|Une) .+\nEll[ae]',
  'O .+\nEle',
  'A .+\nEla',
  '(?!(?:The|An?|D[aei][ers]|Eine?|L[ae]|Une?|O) ).+\n(?:It|S?[Hh]e|Er|Sie|Il|Ell[ae]|Él|El[ae])',
].join('|')

/** Spanish and Portuguese need no pronoun: "Nació en Caracas". In "Murió Franco", the subject follows. */
const VERB =
  '(?:(?:\\p{L}+ó|Morreu|Nace|Nasceu|Vive) (?:a|como|con|e[mn]|n[ao]|por)|(?:É|Está|Foi|Fue) (?:una?|uma?|\\p{L}+d[ao] (?:con|e[mn]|n[ao]|pel[ao]|por))|Tem|Tiene) '

/** "It is thought that", "It rains", "Il y a" and "Sie können" speak of nothing before them. */
const IMPERSONAL =
  '(?:is|was|would be) (?:\\p{L}+ (?:that|to|who)|not until|[io]n .+ that) |(?:rain|seem|snow)(?:s|ed) |t(?:akes|ook) .{1,30} to |' +
  "(?:convient|existe|fait(?! partie)|faut|pleut|reste|semble|y a) |s[’']agi|est \\p{L}+(?:ant|ble|ile|ire) (?:de |d[’']|que )|" +
  '(?<=Sie )(?:\\p{L}+en|sind) '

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
