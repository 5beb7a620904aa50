import { LogWarn } from '@core/Services/CrashReporting/Log'
import type { Supplement, SupplementName } from '../../Messages/Supplement'

const LOADS: Record<SupplementName, () => Promise<Supplement>> = {
  async code() {
    const [{ GRAMMARS_SCRIPT }, { CSS }] = await Promise.all([
      import('../../Generated/codeGrammars.generated'),
      import('@core/Components/CardPage/Generated/Fonts/jetbrains-mono-latin-wght-normal.generated'),
    ])
    return { script: GRAMMARS_SCRIPT, css: CSS }
  },
  async formulas() {
    const [{ FORMULAS_SCRIPT }, { KATEX_CSS }] = await Promise.all([
      import('../../Generated/formulas.generated'),
      import('@core/Components/CardPage/Generated/formulaStyles.generated'),
    ])
    return { script: FORMULAS_SCRIPT, css: KATEX_CSS }
  },
}

/** The scripts, styles and fonts of code and formulas are larger than the editor, and few notes need them. */
export const loadSupplement = (name: SupplementName) => LOADS[name]().catch(error => void LogWarn(error))
