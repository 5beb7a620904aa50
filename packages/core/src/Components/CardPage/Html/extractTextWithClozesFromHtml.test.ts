import { extractTextWithClozesFromHtml } from './extractTextWithClozesFromHtml'

it.each([
  [
    '<div><b>Paris</b> is the  \n capital of <cloze>France</cloze></div>',
    'Paris is the capital of <cloze>France</cloze>',
  ],
  [
    '<style type="text/css">\n.card > p { color: red }</style><SCRIPT>let a = "<p>"</SCRIPT><p>left</p>',
    'left',
  ],
  ['<clozed>one</clozed> <CLOZE id="2">two</CLOZE>', 'one <cloze>two</cloze>'],
  ['<ruby>漢字<rt>かんじ</rt></ruby>を<cloze>読む</cloze>', '漢字を<cloze>読む</cloze>'],
  ['<ruby>漢字<rt><cloze>かんじ</cloze></rt></ruby>', '漢字<cloze>かんじ</cloze>'],
  ['<!-- note --><br/>1 &lt; 2&nbsp;&amp; 3 &rarr; caf&eacute;', '1 < 2 & 3 → café'],
])('%j', (html, text) => {
  expect(extractTextWithClozesFromHtml(html)).toBe(text)
})
