import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { runWorker } from './runWorker.ts'

test('a thread that fails after its message does not end the service', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavo-worker-'))
  const path = join(folder, 'worker.cjs')
  writeFileSync(
    path,
    `require('node:worker_threads').parentPort.postMessage('done'); throw new Error('Too late')`,
  )
  // The failure may also arrive first, and then reject the call.
  for (let count = 0; count < 20; count++) {
    expect(await runWorker(path, null).catch(() => 'done')).toBe('done')
  }
  rmSync(folder, { recursive: true })
})
