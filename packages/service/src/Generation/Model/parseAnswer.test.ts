import { parseAnswer } from './parseAnswer.ts'

test.each([
  [String.raw`$$a \ne b \nleq \nabla f$$`, String.raw`$$a \ne b \nleq \nabla f$$`],
  [
    String.raw`$$\begin{matrix} a & b \\ c & d \end{matrix}$$`,
    String.raw`$$\begin{matrix} a & b \\ c & d \end{matrix}$$`,
  ],
  [
    String.raw`$$\n\\begin{cases} x \\\\ y \\end{cases}\n$$`,
    String.raw`$$\begin{cases} x \\ y \end{cases}$$`,
  ],
  [String.raw`It is \( \frac{1}{2} \) or \\[ x^2 \\]`, String.raw`It is $$\frac{1}{2}$$ or $$x^2$$`],
  ['From $5 to $6, with $x_1$', 'From $5 to $6, with $$x_1$$'],
  [String.raw`one\ntwo\n\"three\" \u00e9`, 'one\ntwo\n"three" é'],
])('%s', (written, meant) => expect(parseAnswer(`{"front": "${written}"}`)).toEqual({ front: meant }))
