import { applyAITemplateAction } from '@core/Store/AITemplates/AITemplatesSlice'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { NoteForm } from '../Form/NoteForm'
import { buildAttachment } from '../Testing/buildAttachment'
import { useApplyAITemplate } from './useApplyAITemplate'

const MASK = { x: 0, y: 0, width: 1, height: 1, angle: 0 }

test('a template works on the text of the card in sight, and leaves the other cards of the picture alone', async () => {
  const masks = [
    { ...MASK, group: 1, front: '<p>osmosis</p>' },
    { ...MASK, group: 2, front: '<p>mitosis</p>' },
  ]
  const picture = buildAttachment({ imageOcclusion: { hideAll: false, masks } })
  const form = new NoteForm({
    fields: {},
    attachments: { front_side: [picture] },
    isReverseModeEnabled: false,
  })
  const { actions, getResult } = await renderHookWithStore(() =>
    useApplyAITemplate(form, { group: 1, pictureId: picture.localId }),
  )
  await act(() => getResult().applyAITemplate(3))
  const [request] = actions.filter(applyAITemplateAction.match)
  expect(request?.payload).toMatchObject({ id: 3, fields: { front_side: '<p>osmosis</p>' } })

  await act(() => request?.payload.onComplete({ data: { back_side: '<p>Water moves</p>' } }))
  expect(form.state.fields).toEqual({})
  expect(form.state.attachments.front_side?.[0]?.imageOcclusion.masks).toEqual([
    { ...masks[0], back: '<p>Water moves</p>' },
    masks[1],
  ])
})
