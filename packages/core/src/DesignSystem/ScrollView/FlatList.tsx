import { type ComponentType, isValidElement, type ReactElement, type Ref } from 'react'
import { type FlatListProps, FlatList as PlatformFlatList } from 'react-native'
import { type ScrollEssentialsProps, useScrollEssentials } from './useScrollEssentials'

type Props<Item> = FlatListProps<Item> &
  ScrollEssentialsProps & {
    scrollRef?: Ref<PlatformFlatList<Item>>
  }

function renderEnd(End: ComponentType | ReactElement | null | undefined) {
  return isValidElement(End) || !End ? End : <End />
}

/** For short lists. Use `AdvancedFlatList` for long ones: it recycles its rows. */
export function FlatList<Item>({ scrollRef, ...props }: Props<Item>) {
  const { scrollProps, topBounceFix, keyboardSpacer, separator } = useScrollEssentials(props)
  return (
    <>
      <PlatformFlatList
        {...props}
        {...scrollProps}
        ref={scrollRef}
        ListHeaderComponent={
          <>
            {renderEnd(props.ListHeaderComponent)}
            {topBounceFix}
          </>
        }
        ListFooterComponent={
          <>
            {renderEnd(props.ListFooterComponent)}
            {keyboardSpacer}
          </>
        }
      />
      {separator}
    </>
  )
}
