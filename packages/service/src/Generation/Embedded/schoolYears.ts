/** As students write their own: "Klasse 8", "4º ESO", "3ème", "8º ano", "9th grade", "中3". */
const SCHOOL_YEARS = [
  /\b(?:grade|year|form|klasse|kl\.|jahrgangsstufe|ks) ?\d{1,2}\b/gi,
  /\b\d{1,2}(?:st|nd|rd|th) (?:grade|year)\b|\b\d{1,2}\. ?(?:klasse|schuljahr|jahrgangsstufe)\b/gi,
  /\b\d ?[º°ªo]? ?(?:de |do |da )?(?:eso|bach(?:illerato)?|primaria|secundaria|medio|ano|s[ée]rie)\b/gi,
  /\b(?:cp|ce[12]|cm[12])\b/gi,
  // "2ème guerre mondiale" is no year.
  /\b(?:[3-6] ?(?:[eè]me|e)|2n?de|1(?:[eè]re|re))(?!\p{L}| guerre)/giu,
  /[小中高](?:学校?|校)?[1-6一二三](?:年生?)?/g,
]

/** The topic alone: the first year of a school is no first world war. */
export const dropSchoolYear = (prompt: string) =>
  SCHOOL_YEARS.reduce((text, years) => text.replace(years, ' '), prompt).trim()
