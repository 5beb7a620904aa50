import { writeOut } from './writeOut.ts'

/** What is written, and what the engine gets instead. Lines without an arrow stay as they are. */
const READINGS = {
  de: `
    Er starb 1806. → Er starb 18hundert6.
    die 1990er Jahre → die 19hundert90er Jahre
    1914–1918 → 19hundert14 bis 19hundert18
    2024, 1.500 Meter, § 142, PLZ 10115
    3. Oktober 1990 → dritter Oktober 19hundert90
    am 03.10.1990 → am dritten Oktober 19hundert90
    im 18. und 19. Jahrhundert → im achtzehnten und neunzehnten Jahrhundert
    in der 3. Klasse, die 3. Person → in der dritten Klasse, die dritte Person
    Elemente der 1. Gruppe, war der 3. Oktober → Elemente der ersten Gruppe, war der dritte Oktober
    Das ist Kapitel 3. Der Hund schläft.
    der 1. und 2. Weltkrieg → der erste und zweite Weltkrieg
    Ludwig XIV. und Katharina II. → Ludwig der vierzehnte und Katharina die zweite
    Kapitel IV, Vitamin C, XX-Chromosomen → Kapitel 4, Vitamin C, XX-Chromosomen
    z. B. 333 v. Chr. → zum Beispiel 333 vor Christus
    Ca. 5 km² → circa 5 QuadratKilometer
    1 km, 1 h, 1 Mio. € → ein Kilometer, eine Stunde, eine Million €
    um 08:05 Uhr → um 8 Uhr 5
    5–3 = 2, 5 mg/dl
    5-10 km, S. 9-12. → 5 bis 10 Kilometer, S. 9 bis 12.
    10-5, 5-10 = -5, x = 5-10, 3 + 5-10, 5-10·2, 030-555, 1-2-3, CD4-8
    CO₂, 6CO2, COVID → C O ₂, 6C O 2, COVID
    3 · 4, Rot · Blau → 3 × 4, Rot · Blau
    y = 2h + 3
    100g Mehl → 100 Gramm Mehl
    1 m = 100 cm → ein Meter = 100 Zentimeter
    jmdm. etw. geben, jdn fragen → jemandem etwas geben, jemanden fragen
  `,
  en: `
    in 1789, 1905 and 1500 → in 17 89, 19 oh 5 and 15 hundred
    the 1960s → the 19 60s
    2005, 1,990 and 12345
    On 3 May 2010, May 3, 2010 → On the third of May 20 10, May third, 20 10
    In May 5 people came.
    Henry VIII, World War I, Chapter IV → Henry the eighth, World War 1, Chapter 4
    Malcolm X said: Henry I think so.
    $5 million, £1, $3.50 → 5 million dollars, 1 pound, 3.50 dollars
    e.g. 5 m² at 20 °C → for example 5 square meters at 20 degrees Celsius
    to tell sb sth, to give smb smth → to tell somebody something, to give somebody something
    go / went / gone, sb./sth. → go, went, gone, somebody, something
    1/2, 24/7, 5 mg/dl, 5 mg/kg/day, m/s, mol/l, a/b, a / b
    speed = distance / time
    Sb is antimony, vitamin C. 5 people
    mc², sp² → mc squared, sp²
  `,
  fr: `
    au XIXe siècle, Ve République → au dix-neuvième siècle, cinquième République
    le 21e, la 1re, François Ier → le vingt et unième, la première, François premier
    Xe siècle → dixième siècle
    Xe est le xénon, vitamine C
    Louis XIV, Charles X → Louis 14, Charles 10
    52 av. J.-C. → 52 avant Jésus-Christ
    M. Dupont, n° 5 → monsieur Dupont, numéro 5
    Soit le point M. La droite passe par lui.
    1h30 et 14 h 05 → une heure 30 et 14 heures 05
    3 × -5 °C → 3 fois moins 5 degrés Celsius
    5 l'an, en 1990
    donner qc à qn → donner quelque chose à quelqu'un
    le 0e rang, la 1,000e page
  `,
  es: `
    siglo V a. C., siglo XIX → siglo quinto antes de Cristo, siglo XIX
    Felipe II, Isabel II, Luis XIV → Felipe segundo, Isabel segunda, Luis XIV
    1 km², 5 km², 10 € → un kilómetro cuadrado, 5 kilómetros cuadrados, 10 euros
    3 × 4 − 2 → 3 por 4 menos 2
    EE. UU., p. ej. D. Juan → Estados Unidos, por ejemplo don Juan
    Washington D. C., vitamina D. El calcio
    1.º, 3.er → 1º, tercer
    1 500 000 → 1500000
    612 345 678
    el/la, gato/a → el, la, gato, a
  `,
  pt: `
    século I d.C., século XX → século primeiro depois de Cristo, século XX
    D. Pedro II, D. Maria I → dom Pedro segundo, dona Maria primeira
    R$ 3,50, R$ 1 → 3,50 reais, um real
    R$ 50 milhões
    5-10 minutos → 5 a 10 minutos
    O Sr. Lopes às 14h30 → O senhor Lopes às 14 horas e 30
  `,
  zh: '他/她 → 他, 她',
}

test.each(
  Object.entries(READINGS).flatMap(([language, lines]) =>
    lines
      .trim()
      .split(/\n\s*/)
      .map(line => [language, ...line.split(' → ')] as const),
  ),
)('%s: %s', (language, written, spoken = written) => {
  // French units come with a blank that does not break.
  expect(writeOut(written ?? '', language).replaceAll('\u00a0', ' ')).toBe(spoken)
})
