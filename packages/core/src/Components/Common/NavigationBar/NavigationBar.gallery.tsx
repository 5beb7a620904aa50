import { BackIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { MoreIcon, SearchIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { GalleryPage } from '@core/Gallery/types'
import { NavigationBar } from './NavigationBar'
import { NavigationBarButton } from './NavigationBarButton'
import { NavigationBarButtonsGroup } from './NavigationBarButtonsGroup'
import { NavigationBarLargeHeader } from './NavigationBarLargeHeader'
import { NavigationBarTouchableIcon } from './NavigationBarTouchableIcon'

const press = () => {}

export const page: GalleryPage = {
  title: 'Navigation bar',
  states: [
    {
      name: 'with items',
      render: () => (
        <NavigationBar
          title="Spanish"
          left={
            <NavigationBarButtonsGroup>
              <NavigationBarTouchableIcon accessibilityLabel="back" icon={BackIcon} onPress={press} />
            </NavigationBarButtonsGroup>
          }
          right={
            <NavigationBarButtonsGroup>
              <NavigationBarTouchableIcon accessibilityLabel="search" icon={SearchIcon} onPress={press} />
              <NavigationBarTouchableIcon accessibilityLabel="more" icon={MoreIcon} onPress={press} />
            </NavigationBarButtonsGroup>
          }
        />
      ),
    },
    {
      name: 'small, with a text button',
      render: () => (
        <NavigationBar
          size="small"
          title="Edit"
          right={<NavigationBarButton title="Done" position="right" onPress={press} />}
        />
      ),
    },
    {
      name: 'large header',
      render: () => <NavigationBarLargeHeader title="Welcome back" subtitle="Sign in to go on studying" />,
    },
  ],
}
