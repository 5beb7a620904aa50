import type { GalleryPage } from '@core/Gallery/types'
import { Button } from '../Buttons/Button/Button'
import { Alert } from './Alert'

const open = (title: string, onPress: () => void) => ({
  name: title,
  render: () => <Button title={title} type="secondary" size="small" onPress={onPress} />,
})

const LONG_TEXT =
  'All cards of this deck, their pictures and the whole history of your reviews go with it. You can get them back for thirty days.'

export const page: GalleryPage = {
  title: 'Alert',
  states: [
    open('Information', () => Alert.show({ title: 'Saved', body: 'Your card is in the deck now.' })),
    open('Error', () => Alert.showSomethingWrong()),
    open('Confirmation', () =>
      Alert.confirm({
        title: 'Leave the session?',
        body: 'Your answers are kept.',
        submit: { title: 'Leave' },
      }),
    ),
    open('Long titles', () =>
      Alert.confirmDestructive({
        title: 'Delete “Anatomy of the hand and the forearm”?',
        body: LONG_TEXT,
        cancelButtonTitle: 'Keep it for now',
        submit: { title: 'Delete with all cards' },
      }),
    ),
    open('Slow submit', () =>
      Alert.confirm({
        title: 'Reset the progress?',
        submit: { title: 'Reset', onPressWithLoading: done => setTimeout(() => done(true), 1500) },
      }),
    ),
    open('Prompt, then what was typed', () =>
      Alert.prompt({
        title: 'Name of the deck',
        input: { defaultValue: 'Biology', placeholder: 'Name' },
        submit: { title: 'Save', onPress: text => Alert.show({ title: text || 'Nothing' }) },
      }),
    ),
    open('Server error', () => Alert.serverIsDown()),
    open('Maintenance', () => Alert.serverIsDown({ isMaintenance: true, isCancelable: true })),
    open('Must stay open', () => {
      Alert.serverNonCancelableMessage('We are moving house', 'Tavo is back in five seconds.')
      setTimeout(() => Alert.closeActiveAlert(), 5000)
    }),
  ],
}
