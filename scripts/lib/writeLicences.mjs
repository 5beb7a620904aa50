import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build } from 'esbuild'
import { CARD_FONTS } from '../../packages/core/scripts/cardFonts.mjs'
import { PACKAGE_LIST } from '../metro/listPackages.js'
import { ROOT } from './paths.mjs'

/** The app holds these pages as text, so the bundler does not list their packages. */
const PAGES = [
  'packages/core/src/Components/CardPage/Page/card.ts',
  'packages/core/src/Components/CardPage/Page/stage.ts',
  'packages/editor/src/Page/codeGrammars.ts',
  'packages/editor/src/Page/editorPage.ts',
  'packages/editor/src/Page/formulas.ts',
]

async function listPagePackages() {
  const { metafile } = await build({
    entryPoints: PAGES.map(path => join(ROOT, path)),
    absWorkingDir: ROOT,
    tsconfig: join(ROOT, 'tsconfig.json'),
    bundle: true,
    write: false,
    metafile: true,
    outdir: 'pages',
    logLevel: 'error',
  })
  return Object.keys(metafile.inputs).flatMap(
    path => path.match(/^node_modules\/((?:@[^/]+\/)?[^/]+)/)?.[1] ?? [],
  )
}

const FILE = /^(licen[cs]e|copying|notice|ofl)/i

function readNotice(folder) {
  const { name, version, license, repository } = JSON.parse(readFileSync(join(folder, 'package.json')))
  const texts = readdirSync(folder)
    .filter(file => FILE.test(file))
    .map(file => readFileSync(join(folder, file), 'utf8').trim())
  const source = repository?.url ?? repository ?? ''
  return { name: `${name} ${version}`, text: texts.join('\n\n') || `Licence: ${license}\n${source}`.trim() }
}

const LINE = '='.repeat(80)

/** Writes the notices that the packages' licences ask for into a text file beside the web app. */
export async function writeLicences(folder) {
  const list = join(folder, PACKAGE_LIST)
  const fonts = Object.values(CARD_FONTS).flatMap(parts => parts.map(font => font.package))
  const names = new Set([...(await listPagePackages()), ...fonts, 'pdfjs-dist'])
  const folders = new Set([
    ...JSON.parse(readFileSync(list)),
    ...[...names].map(name => join(ROOT, 'node_modules', name)),
  ])
  const notices = [...folders].filter(path => existsSync(join(path, 'package.json'))).map(readNotice)
  const users = new Map()
  for (const { name, text } of notices) users.set(text, new Set([...(users.get(text) ?? []), name]))
  const parts = [...users].map(
    ([text, packages]) => `${LINE}\n${[...packages].sort().join('\n')}\n${LINE}\n\n${text}\n`,
  )
  writeFileSync(join(folder, 'licences.txt'), parts.sort().join('\n'))
  rmSync(list)
}
