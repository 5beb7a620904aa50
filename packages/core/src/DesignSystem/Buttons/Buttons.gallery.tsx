import type { GalleryPage } from '@core/Gallery/types'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { Badge } from '../Badge/Badge'
import { CloseIcon, DoneIcon } from '../Icons/ControlGlyphs'
import { AddIcon, AIIcon, SearchIcon } from '../Icons/Glyphs'
import { SmallBadge } from '../SmallBadge/SmallBadge'
import { Text } from '../Text/Text'
import { useTheme } from '../Themes/useTheme'
import { ArrowButton } from './ArrowButton/ArrowButton'
import { BackButton } from './BackButton/BackButton'
import { Button } from './Button/Button'
import type { ButtonType } from './Button/buttonLooks'
import { CloseButton } from './CloseButton/CloseButton'
import { IconButton } from './IconButton/IconButton'
import type { IconButtonType } from './IconButton/iconButtonLooks'
import { LinkButton } from './LinkButton/LinkButton'
import { PressableOpacity } from './PressableOpacity/PressableOpacity'
import { SaveButton } from './SaveButton/SaveButton'
import { SquareCellButton } from './SquareCellButton/SquareCellButton'
import { TouchableIcon } from './TouchableIcon/TouchableIcon'
import { TouchableTextWithIcon } from './TouchableTextWithIcon/TouchableTextWithIcon'

const TYPES: ButtonType[] = [
  'primary',
  'accent',
  'aiPrimary',
  'ai',
  'destructive',
  'destructiveOutlined',
  'secondary',
  'secondaryLight',
  'outlined',
  'outlinedLight',
  'onSurface',
  'violet',
  'tertiary',
  'tertiaryLight',
]

const ICON_TYPES: IconButtonType[] = [
  'primary',
  'accent',
  'destructive',
  'secondary',
  'secondaryFade',
  'secondaryLight',
  'outlined',
  'quiet',
  'quietFade',
  'tertiary',
]

const press = () => {}

const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 }}>{children}</View>
)

function LoadingButton() {
  const [isLoading, setIsLoading] = useState(false)
  const load = () => {
    setIsLoading(true)
    setTimeout(() => setIsLoading(false), 2000)
  }
  return <Button title="Loads for two seconds" isLoading={isLoading} onPress={load} />
}

function Pages() {
  const [page, setPage] = useState(2)
  return (
    <Row>
      <ArrowButton
        size="small"
        arrowDirection="left"
        isDisabled={page === 1}
        onPress={() => setPage(page - 1)}
      />
      {[1, 2, 3].map(value => (
        <SquareCellButton
          key={value}
          value={value}
          isSelected={value === page}
          onPress={() => setPage(value)}
        />
      ))}
      <SquareCellButton value="…" isDisabled />
      <ArrowButton size="small" isDisabled={page === 3} onPress={() => setPage(page + 1)} />
    </Row>
  )
}

/** Pressing the inner button, even a disabled one, must not press the cell. */
function CellWithButtons() {
  const { system } = useTheme().colors
  const [pressed, setPressed] = useState('nothing')
  return (
    <PressableOpacity
      testID="outer"
      onPress={() => setPressed('the cell')}
      contentStyle={{ padding: 16, borderRadius: 16, backgroundColor: system.surface }}
      hoveredStyle={{ backgroundColor: system.onSurfaceHovered }}
    >
      <Row>
        <Text style={{ flex: 1 }}>{`Pressed ${pressed}`}</Text>
        <IconButton
          size="small"
          icon={AddIcon}
          accessibilityLabel="inner"
          onPress={() => setPressed('the button')}
        />
        <IconButton
          size="small"
          icon={AddIcon}
          accessibilityLabel="inner_disabled"
          isDisabled
          onPress={press}
        />
      </Row>
    </PressableOpacity>
  )
}

export const page: GalleryPage = {
  title: 'Buttons',
  states: [
    {
      name: 'Types',
      render: () => (
        <View style={{ gap: 12 }}>
          {TYPES.map(type => (
            <Row key={type}>
              <Button flexOne type={type} title={type} icon={AddIcon} size="small" onPress={press} />
              <Button flexOne type={type} title="Disabled" size="small" isDisabled onPress={press} />
              <Button flexOne type={type} title="Loading" size="small" isLoading onPress={press} />
            </Row>
          ))}
        </View>
      ),
    },
    {
      name: 'Sizes and shapes',
      render: () => (
        <View style={{ gap: 12 }}>
          {(['medium', 'small', 'xSmall'] as const).map(size => (
            <Row key={size}>
              <Button flexOne title={size} size={size} icon={SearchIcon} onPress={press} />
              <Button flexOne title="rounded" size={size} shape="rounded" icon={SearchIcon} onPress={press} />
              <Button title="" size={size} shape="rounded" icon="🎉" type="secondary" onPress={press} />
            </Row>
          ))}
          <Button type="ai" title="Generate cards" icon={AIIcon} onPress={press} />
          <Button type="aiPrimary" title="Generate cards" icon={AIIcon} shape="rounded" onPress={press} />
        </View>
      ),
    },
    {
      name: 'Long text, loading, own colour',
      render: () => (
        <View style={{ gap: 12 }}>
          <Button
            title="Donaudampfschifffahrtsgesellschaftskapitänsmützen und noch vieles mehr dazu"
            icon={AddIcon}
            onPress={press}
          />
          <LoadingButton />
          <Row>
            <Button title="Not of fixed width" isLoading isFixedWidth={false} type="secondary" />
            <Button
              title="Own colour"
              icon={DoneIcon}
              type="secondary"
              titleStyle={{ color: 'rebeccapurple' }}
            />
          </Row>
        </View>
      ),
    },
    {
      name: 'Icon buttons',
      render: () => (
        <View style={{ gap: 12 }}>
          <Row>
            {ICON_TYPES.map(type => (
              <IconButton key={type} type={type} icon={AddIcon} accessibilityLabel={type} onPress={press} />
            ))}
          </Row>
          <Row>
            {(['xxSmall', 'xSmall', 'small', 'medium', 'large'] as const).map(size => (
              <IconButton key={size} size={size} icon={CloseIcon} accessibilityLabel={size} onPress={press} />
            ))}
            <IconButton isLoading type="secondary" accessibilityLabel="loading" />
            <IconButton isLoading loaderType="ai" type="secondary" accessibilityLabel="loading_ai" />
            <IconButton isDisabled icon={AddIcon} accessibilityLabel="disabled" />
            <BackButton accessibilityLabel="back" onPress={press} />
            <CloseButton accessibilityLabel="close" onPress={press} />
            <SaveButton onPress={press} />
            <ArrowButton onPress={press} />
            <ArrowButton size="large" arrowDirection="left" onPress={press} />
          </Row>
        </View>
      ),
    },
    { name: 'Pages', render: () => <Pages /> },
    { name: 'Buttons in a cell', render: () => <CellWithButtons /> },
    {
      name: 'Links, icons, badges',
      render: () => (
        <Row>
          <LinkButton title="Privacy policy" onPress={press} />
          <LinkButton title="Underlined" isUnderlined colorToken="system.error" onPress={press} />
          <TouchableIcon icon={SearchIcon} accessibilityLabel="search" onPress={press} />
          <TouchableIcon icon={SearchIcon} accessibilityLabel="search" isDisabled />
          <TouchableTextWithIcon text="Sort" icon={<DoneIcon size={16} />} onPress={press} />
          <Badge label="All" isActive onPress={press} />
          <Badge label="Not studied" onPress={press} />
          <Badge label="Loading" type="primary" isLoading onPress={press} />
          <SmallBadge label="Beta" />
        </Row>
      ),
    },
  ],
}
