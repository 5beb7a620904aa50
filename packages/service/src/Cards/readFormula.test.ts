import { createClozePreview } from './createPreview.ts'
import { readFormula } from './readFormula.ts'

const DOUBLING = String.raw`\def\a#1{#1#1}${'\\a{'.repeat(40)}x${'}'.repeat(40)}`

test.each([
  [String.raw`x = \frac{-b \pm \sqrt{b^2 - 4ac}}{2a}`, 'x = (−b ± √(b² − 4ac)) / 2a'],
  [String.raw`V = \frac{4}{3} \pi r^3`, 'V = 4/3 πr³'],
  [String.raw`a^{m+n} \cdot a^{-n} = \sqrt[3]{x_0}`, 'a^(m + n) · a⁻ⁿ = ³√(x₀)'],
  [String.raw`\sin^2\alpha + 2ab\cos\gamma = \log(xy)`, 'sin² α + 2ab cos γ = log(xy)'],
  [String.raw`P(A \mid B) = \frac{P(A \cap B)}{P(B)}`, 'P(A | B) = P(A ∩ B) / P(B)'],
  [String.raw`\lvert q \rvert < 90^\circ`, '|q| < 90°'],
  [String.raw`\bar{x} = \frac{\text{casos possíveis}}{n}`, 'x̄ = (casos possíveis) / n'],
  [String.raw`\begin{pmatrix} 1 & 2 \\ 3 & 4 \end{pmatrix}`, '(1 2; 3 4)'],
  [String.raw`\ce{6CO2 + 6H2O ->[light] C6H12O6 + 6O2}`, '6 CO₂ + 6 H₂O →^(light) C₆H₁₂O₆ + 6 O₂'],
  [String.raw`\ce{SO4^2- + Ba^2+ <=> BaSO4}`, 'SO₄²⁻ + Ba²⁺ ⇌ BaSO₄'],
  [String.raw`\ce{CH3-C(=O)-OH}`, 'CH₃−C(=O)−OH'],
  [String.raw`\def\arraystretch{1.5}\begin{matrix} a \\ b \end{matrix}`, 'a; b'],
  // This formula doubles its content 40 times: written out, it would bring the service to a halt.
  [DOUBLING, DOUBLING],
  // A formula that is still being written.
  [String.raw`\frac{1}{`, String.raw`\frac{1}{`],
])('%s', (tex, text) => {
  expect(readFormula(tex)).toBe(text)
})

test('lists show formulas as words, with their hidden parts marked', () => {
  expect(createClozePreview('<p>$$E = {{c1::mc^{2}}}$$ if $$a &lt; b$$, <code>$$x^2$$</code></p>')).toBe(
    'E = <cloze>mc²</cloze> if a < b, $$x^2$$',
  )
})
