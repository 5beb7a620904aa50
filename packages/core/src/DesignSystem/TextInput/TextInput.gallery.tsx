import type { GalleryPage } from '@core/Gallery/types'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { DoneIcon } from '../Icons/ControlGlyphs'
import { useTheme } from '../Themes/useTheme'
import { TextInput } from './TextInput'

function CheckedName() {
  const [name, setName] = useState('')
  const error = name.includes(' ')
    ? 'A user name has no blanks. Letters, digits and underscores are fine.'
    : ''
  return (
    <TextInput title="User name" value={name} onChangeText={setName} errorMessage={error} withClearButton />
  )
}

/** Fields are used on sheets and cards. */
function Sheet({ children }: { children: ReactNode }) {
  const { system } = useTheme().colors
  return <View style={{ padding: 16, borderRadius: 16, backgroundColor: system.surface }}>{children}</View>
}

const STATES: GalleryPage['states'] = [
  { name: 'Empty', render: () => <TextInput title="Deck name" placeholder="Capitals of Europe" /> },
  { name: 'With clear button', render: () => <TextInput defaultValue="Spanish verbs" withClearButton /> },
  { name: 'Password', render: () => <TextInput title="Password" secureTextEntry defaultValue="secret" /> },
  { name: 'Error for a text with a blank', render: () => <CheckedName /> },
  {
    name: 'Counter, highlighted caption',
    render: () => (
      <TextInput
        title="Type <highlight>nora_88</highlight> to delete the account"
        maxLength={24}
        shouldShowLengthCounter
        defaultValue="This text is much longer than the field takes"
      />
    ),
  },
  { name: 'View at the right', render: () => <TextInput title="Saved" rightView={<DoneIcon />} /> },
  {
    name: 'Many lines',
    render: () => (
      <TextInput
        title="Notes"
        multiline
        height={120}
        defaultValue={'One line.\nAnother one.\nAnd a third.'}
      />
    ),
  },
  {
    name: 'Flexible height',
    render: () => (
      <View style={{ height: 160 }}>
        <TextInput multiline isFlexibleHeight placeholder="As high as there is room" style={{ flex: 1 }} />
      </View>
    ),
  },
  {
    name: 'Not editable',
    render: () => <TextInput title="E-mail" value="nora@example.com" editable={false} />,
  },
]

export const page: GalleryPage = {
  title: 'Text input',
  states: STATES.map(({ name, render }) => ({ name, render: () => <Sheet>{render()}</Sheet> })),
}
