const LENGTH = /(font-size|line-height):\s*([\d.]+)px/g

function scaleRule(rule: string, scale: number) {
  return rule.replace(LENGTH, (_, name: string, value: string) => `${name}:${Number(value) * scale}px`)
}

/**
 * Enlarges all text like a phone's text size setting, which browsers do not have: changes the lengths as they enter the
 * style sheets.
 */
export function scaleText(scale: number) {
  const insertRule = CSSStyleSheet.prototype.insertRule
  CSSStyleSheet.prototype.insertRule = function (rule, index) {
    return insertRule.call(this, scaleRule(rule, scale), index)
  }

  for (const sheet of document.styleSheets) {
    for (let index = sheet.cssRules.length - 1; index >= 0; index--) {
      const rule = sheet.cssRules[index]?.cssText ?? ''
      if (rule.search(LENGTH) < 0) continue
      sheet.deleteRule(index)
      sheet.insertRule(rule, index)
    }
  }
}
