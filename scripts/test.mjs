import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { buildJourneysApp, buildJourneysPhoneApp } from './lib/buildJourneysApp.mjs'
import { buildPages } from './lib/buildPages.mjs'
import { findBrowser, prepareOtherEngines } from './lib/findBrowser.mjs'
import { ROOT } from './lib/paths.mjs'
import { runQuietly } from './lib/run.mjs'
import { installPackages } from './lib/workspace.mjs'

const reports = mkdtempSync(join(tmpdir(), 'tavo-test-'))
const total = { passed: 0, failed: 0 }

function report(name, startedAt, { passed, failed, repeated = 0, output }) {
  total.passed += passed
  total.failed += failed
  const seconds = ((Date.now() - startedAt) / 1000).toFixed(0)
  const note = repeated > 0 ? `, ${repeated} of them at the second try` : ''
  console.log(`${failed === 0 ? '✓' : '✗'} ${name}: ${passed} passed${note}, ${failed} failed (${seconds} s)`)
  if (failed + repeated > 0) console.log(output)
}

/** A step that counts as one check. */
async function check(name, action) {
  const startedAt = Date.now()
  try {
    const { isOk, output } = await action()
    report(name, startedAt, { passed: isOk ? 1 : 0, failed: isOk ? 0 : 1, output })
  } catch (error) {
    report(name, startedAt, { passed: 0, failed: 1, output: String(error) })
  }
}

/** Runs tests that leave a JSON report, from which `count` reads the numbers. */
async function runTests(name, command, args, { env, file, count }) {
  const startedAt = Date.now()
  const { isOk, output } = await runQuietly(command, args, { env })
  try {
    const { failed, ...others } = count(JSON.parse(readFileSync(file, 'utf8')))
    // The runner itself may fail, and then no test is reported as failed.
    report(name, startedAt, { ...others, failed: isOk ? failed : Math.max(failed, 1), output })
  } catch {
    report(name, startedAt, { passed: 0, failed: 1, output })
  }
}

function runUnitTests() {
  const file = join(reports, 'unit.json')
  return runTests('Unit and service tests', 'jest', ['--json', `--outputFile=${file}`, '--maxWorkers=75%'], {
    file,
    count: result => ({
      passed: result.numPassedTests,
      failed: result.numFailedTests + result.numRuntimeErrorTestSuites,
    }),
  })
}

async function runJourneys(browser) {
  const file = join(reports, 'journeys.json')
  // Machines have different browsers, and a new one can break what an old one still does.
  const name = browser ? (await runQuietly(browser, ['--version'])).output.trim() : "Playwright's Chromium"
  const env = { PLAYWRIGHT_JSON_OUTPUT_NAME: file, ...(browser && { TAVO_BROWSER: browser }) }
  return runTests(
    `Journeys in ${name}`,
    'playwright',
    // One in some thousand journeys fails by chance. The report names it, since some of these had found a real fault.
    ['test', '--config=e2e/playwright.config.ts', '--retries=1', '--reporter=list,json'],
    {
      env,
      file,
      count: ({ stats, errors }) => ({
        passed: stats.expected + stats.flaky,
        repeated: stats.flaky,
        failed: stats.unexpected + errors.length,
      }),
    },
  )
}

const checkBuild = (name, build) =>
  check(name, async () => {
    await build()
    return { isOk: true, output: '' }
  })

/** Phones run the app as bytecode, whose compiler refuses some code that Node runs. */
function compilePhoneApp() {
  const { fileMetadata } = JSON.parse(readFileSync(join(ROOT, 'dist/android/metadata.json'), 'utf8'))
  const bundle = join('dist/android', fileMetadata.android.bundle)
  const folder = process.platform === 'linux' ? 'linux64-bin' : 'osx-bin'
  const compiler = join(ROOT, 'node_modules/hermes-compiler/hermesc', folder, 'hermesc')
  return runQuietly(compiler, ['-O0', '-w', '-emit-binary', '-out', join(reports, 'app.hbc'), bundle])
}

await installPackages()
await buildPages()
const browser = await findBrowser()
const otherEngines = prepareOtherEngines()

const checkTypes = (name, config) => check(name, () => runQuietly('tsc', ['-p', config]))
await Promise.all([
  runUnitTests(),
  (async () => {
    await check('Formatting and lint', () => runQuietly('biome', ['ci', '--colors=off']))
    await checkTypes('Types for phones', 'tsconfig.phones.json')
    await checkTypes('Types for the web', 'tsconfig.web.json')
    await checkTypes('Types of the service', 'packages/service/tsconfig.json')
    await checkBuild('Web bundle', buildJourneysApp)
    await checkBuild('iOS bundle', () => buildJourneysPhoneApp('ios'))
    await checkBuild('Android bundle', () => buildJourneysPhoneApp('android'))
    // React Native's compiler does not run on Linux with an ARM processor.
    if (process.platform !== 'linux' || process.arch === 'x64')
      await check('Bytecode for phones', compilePhoneApp)
  })(),
])
await otherEngines
await runJourneys(browser)

rmSync(reports, { recursive: true, force: true })
console.log(`${total.passed} passed, ${total.failed} failed`)
process.exitCode = total.failed === 0 ? 0 : 1
