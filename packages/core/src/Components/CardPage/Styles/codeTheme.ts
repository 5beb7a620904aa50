import type { ThemeID } from '@core/DesignSystem/Themes/ThemeID'

type CodeColors = Record<
  | 'background'
  | 'text'
  | 'comment'
  | 'keyword'
  | 'section'
  | 'operator'
  | 'string'
  | 'number'
  | 'property'
  | 'title',
  string
>

const LIGHT_COLORS: CodeColors = {
  background: '#FAFAFA',
  text: '#383a42',
  comment: '#a0a1a7',
  keyword: '#a626a4',
  section: '#e45649',
  operator: '#0184bb',
  string: '#50a14f',
  number: '#986801',
  property: '#4078f2',
  title: '#c18401',
}

/** The colours of code on cards and in the editor. */
export const ATOM_THEME_COLORS: Readonly<Record<ThemeID, CodeColors>> = {
  dark: {
    background: '#292C33',
    text: '#abb2bf',
    comment: '#5c6370',
    keyword: '#c678dd',
    section: '#e06c75',
    operator: '#56b6c2',
    string: '#98c379',
    number: '#d19a66',
    property: '#61aeee',
    title: '#e6c07b',
  },
  light: LIGHT_COLORS,
  customMiravel: LIGHT_COLORS,
  customAutumn: LIGHT_COLORS,
}

/** Rules for the classes that the highlighter gives to the parts of a code block. */
export function getAtomThemeStyles(themeID: ThemeID) {
  const colors = ATOM_THEME_COLORS[themeID]
  return `
.hljs { color: ${colors.text}; background: ${colors.background}; }
.hljs-comment, .hljs-quote { color: ${colors.comment}; font-style: italic; }
.hljs-doctag, .hljs-keyword, .hljs-formula { color: ${colors.keyword}; }
.hljs-section, .hljs-name, .hljs-selector-tag, .hljs-deletion, .hljs-subst { color: ${colors.section}; }
.hljs-literal { color: ${colors.operator}; }
.hljs-string, .hljs-regexp, .hljs-addition, .hljs-attribute, .hljs-meta .hljs-string { color: ${colors.string}; }
.hljs-attr, .hljs-variable, .hljs-template-variable, .hljs-type, .hljs-selector-class, .hljs-selector-attr, .hljs-selector-pseudo, .hljs-number { color: ${colors.number}; }
.hljs-symbol, .hljs-bullet, .hljs-link, .hljs-meta, .hljs-selector-id, .hljs-title { color: ${colors.property}; }
.hljs-built_in, .hljs-title.class_, .hljs-class .hljs-title { color: ${colors.title}; }
.hljs-emphasis { font-style: italic; }
.hljs-strong { font-weight: bold; }
.hljs-link { text-decoration: underline; }`
}
