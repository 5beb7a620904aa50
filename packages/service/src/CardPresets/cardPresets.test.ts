import { CardPresetAPISchema } from '@core/Models/CardPreset'
import { array, assert } from 'superstruct'
import { createTestStudent } from '../Testing/createTestStudent.ts'
import { startTestService } from '../Testing/startTestService.ts'

test('the card styles are in the form that the app reads, and their drawings can be loaded', async () => {
  const service = await startTestService()
  try {
    const student = await createTestStudent(service)
    const presets = await student.send('GET', 'card_presets')
    assert(presets, array(CardPresetAPISchema))
    expect(presets.map(({ id }) => id)).toContain(
      (await student.getDeck(await student.createDeck())).cardPresetId,
    )
    for (const { separatorImageUrl } of presets) {
      if (separatorImageUrl)
        expect((await fetch(separatorImageUrl)).headers.get('content-type')).toBe('image/svg+xml')
    }
  } finally {
    await service.close()
  }
})
