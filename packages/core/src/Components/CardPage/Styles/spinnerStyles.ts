const BARS = Array.from({ length: 12 }, (_, index) => index)

export const HTML_SPINNER = `<div class="spinner">${'<div></div>'.repeat(BARS.length)}</div>`

const barStyles = BARS.map(
  index =>
    `.spinner div:nth-child(${index + 1}) { transform: rotate(${30 * index}deg); animation-delay: -${((11 - index) / 10).toFixed(1)}s; }`,
).join('\n')

/** Twelve bars that fade one after another. */
export const getSpinnerStyles = (color: string) => `
.spinner { position: relative; width: 26px; height: 26px; }
.spinner div { transform-origin: 13px 13px; animation: spinner 1.2s linear infinite; }
.spinner div::after { content: ""; display: block; position: absolute; top: 0; left: 12px; width: 2.4px; height: 7px; border-radius: 1.2px; background: ${color}; }
${barStyles}
@keyframes spinner { 0% { opacity: 1; } 100% { opacity: 0; } }`
