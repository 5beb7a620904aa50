import type { TestStudent } from './createTestStudent.ts'
import type { TestService } from './startTestService.ts'

/** Sends a deck file as the app does. Returns the import's first answer. */
export async function importTestFile(
  service: Pick<TestService, 'request'>,
  student: TestStudent,
  original_filename: string,
  file: Uint8Array,
) {
  const upload = await student.send('POST', 'deck_imports/upload_url', { original_filename })
  const form = new FormData()
  for (const [name, value] of Object.entries<string>(upload.fields)) form.append(name, value)
  form.append('file', new Blob([new Uint8Array(file)]), original_filename)
  const stored = await fetch(upload.url, { method: 'POST', body: form })
  if (!stored.ok) throw new Error(`The upload answered ${stored.status}`)
  return service.request('POST', 'deck_imports', {
    token: student.token,
    now: student.now,
    body: { deck_import_token: upload.deck_import_token },
  })
}
