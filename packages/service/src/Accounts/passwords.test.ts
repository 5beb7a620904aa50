import { readFile } from 'node:fs/promises'
import { hashPassword } from './passwords.ts'

test('while a class signs up, others need not wait for their files', async () => {
  let hashed = 0
  const signUps = Array.from({ length: 20 }, async () => {
    await hashPassword('lovelace')
    hashed++
  })
  await readFile(import.meta.filename)
  expect(hashed).toBeLessThan(10)
  await Promise.all(signUps)
})
