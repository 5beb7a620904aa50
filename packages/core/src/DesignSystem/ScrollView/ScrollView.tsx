import type { Ref } from 'react'
import { ScrollView as PlatformScrollView, type ScrollViewProps } from 'react-native'
import { TabletWrapper } from '../TabletWrapper/TabletWrapper'
import { type ScrollEssentialsProps, useScrollEssentials } from './useScrollEssentials'

type Props = ScrollViewProps & ScrollEssentialsProps & { scrollRef?: Ref<PlatformScrollView> }

export function ScrollView({ scrollRef, children, ...props }: Props) {
  const { scrollProps, topBounceFix, keyboardSpacer, separator } = useScrollEssentials(props)
  return (
    <>
      <PlatformScrollView {...props} {...scrollProps} ref={scrollRef}>
        {props.withTabletWrapper ? (
          <TabletWrapper {...props.tabletWrapperProps}>{children}</TabletWrapper>
        ) : (
          children
        )}
        {topBounceFix}
        {keyboardSpacer}
      </PlatformScrollView>
      {separator}
    </>
  )
}
