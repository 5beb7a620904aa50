import { ImagePicker } from '@core/Platform/ImagePicker'
import { recordAlerts } from '@core/Testing/recordAlerts'
import TextRecognition from '@react-native-ml-kit/text-recognition'
import { ScanTextService } from './ScanTextService'

// Uses Android's scanner, since iPhones insert the text themselves.
jest.mock('@core/Platform/TextScanner', () => jest.requireActual('@core/Platform/TextScanner/index.ts'))
jest.mock('@react-native-ml-kit/text-recognition', () => ({
  __esModule: true,
  default: { recognize: jest.fn() },
  TextRecognitionScript: { JAPANESE: 'Japanese' },
}))

// The scanner would need 400 MB for a photo of 108 megapixels.
jest.mock('@core/Platform/ShrinkImage', () => ({ shrinkImage: async () => ({ uri: 'file:///small.jpeg' }) }))

const photo = { uri: 'file:///page.jpg', name: 'page.jpg', type: 'image/jpeg' }

test.each([
  ['paragraphs stay apart, and lines do not', photo, ['The Nile\nflows north.', 'It is long.'], 1, 0],
  ['a photo without a text says so', photo, [], 0, 1],
  ['nothing happens without a photo', undefined, [], 0, 0],
])('%s', async (_, picked, texts, timesRead, timesAlerted) => {
  jest.spyOn(ImagePicker, 'requestPermission').mockResolvedValue('granted')
  jest.spyOn(ImagePicker, 'pick').mockResolvedValue(picked)
  const blocks = texts.map(text => ({ text, lines: [], recognizedLanguages: [] }))
  jest.mocked(TextRecognition.recognize).mockResolvedValue({ text: '', blocks })
  const { shown, disconnect } = recordAlerts()
  const onRead = jest.fn()

  await ScanTextService.start(onRead)
  expect(onRead).toHaveBeenCalledTimes(timesRead)
  if (timesRead) expect(onRead).toHaveBeenCalledWith('The Nile flows north.\nIt is long.')
  expect(shown).toHaveLength(timesAlerted)
  disconnect()
})

test('a Japanese text is read as such on an English phone, without blanks between its lines', async () => {
  jest.spyOn(ImagePicker, 'requestPermission').mockResolvedValue('granted')
  jest.spyOn(ImagePicker, 'pick').mockResolvedValue(photo)
  const blocks = [{ text: '私は学\n生です。', lines: [], recognizedLanguages: [] }]
  jest.mocked(TextRecognition.recognize).mockResolvedValue({ text: '', blocks })
  const onRead = jest.fn()
  await ScanTextService.start(onRead, 'ja-JP')
  expect(TextRecognition.recognize).toHaveBeenLastCalledWith('file:///small.jpeg', 'Japanese')
  expect(onRead).toHaveBeenCalledWith('私は学生です。')
})
