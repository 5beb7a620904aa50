import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { BackButton } from '../Buttons/BackButton/BackButton'
import { Button } from '../Buttons/Button/Button'
import { Text } from '../Text/Text'
import { TextInput } from '../TextInput/TextInput'
import { useStyleContext } from '../Themes/StyleContext'
import { Bulletin, type BulletinProps } from './Bulletin'

function Paragraphs({ count }: { count: number }) {
  const { fonts, colors } = useStyleContext()
  const style = { ...fonts.paragraph.medium, color: colors.text.secondary }
  return Array.from(
    { length: count },
    (_, index) => `${index + 1}. Cards that you know well come back later.`,
  ).map(text => (
    <Text key={text} style={style}>
      {text}
    </Text>
  ))
}

function Example({ depth = 1, ...props }: Partial<BulletinProps> & { depth?: number }) {
  const [isVisible, setIsVisible] = useState(false)
  const close = () => setIsVisible(false)
  return (
    <>
      <Button title="Open" type="secondary" size="small" onPress={() => setIsVisible(true)} />
      <Bulletin onClose={close} {...props} isVisible={isVisible}>
        <View style={{ gap: 16 }}>
          {props.children ?? <Paragraphs count={3} />}
          {depth < 3 && <Example {...props} depth={depth + 1} />}
          <Button title="Done" onPress={close} />
        </View>
      </Bulletin>
    </>
  )
}

export const page: GalleryPage = {
  title: 'Bulletin',
  states: [
    { name: 'title', render: () => <Example title="How it works" /> },
    { name: 'no title', render: () => <Example /> },
    {
      name: 'long title, left item',
      render: () => (
        <Example
          title="Everything that you need to know about <highlight>spaced repetition</highlight>"
          leftItem={<BackButton />}
        />
      ),
    },
    {
      name: 'scrolling, with a footer',
      render: () => (
        <Example title="Terms" withScrollView footer={<Button title="Accept" />}>
          <Paragraphs count={40} />
        </Example>
      ),
    },
    {
      name: 'a field',
      render: () => (
        <Example title="New deck">
          <TextInput placeholder="Name" />
        </Example>
      ),
    },
    { name: 'floating card', render: () => <Example title="Floating" withContainerPadding /> },
    {
      name: 'large, on the background colour',
      render: () => <Example title="Large" webSize="large" backgroundType="background" />,
    },
    { name: 'full', render: () => <Example title="Full" webSize="full" isFullHeight /> },
    { name: 'always dark inside', render: () => <Example title="Dark" forceThemeID="dark" /> },
    { name: 'must stay until Done', render: () => <Example title="One moment" onClose={undefined} /> },
  ],
}
