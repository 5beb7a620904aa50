import type { GalleryPage } from '@core/Gallery/types'
import {
  LOADING_CONTENT_STATE,
  NOT_STARTED_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '@core/Store/Utils/ContentState'
import { View } from 'react-native'
import { Cell } from '../Cell/Cell'
import { SectionTitle } from '../SectionTitle/SectionTitle'
import { Skeleton } from '../Skeleton/Skeleton'
import { AdvancedFlatList, type AdvancedFlatListProps } from './AdvancedFlatList'

type Row = { id: number }

const ROWS: Row[] = Array.from({ length: 3000 }, (_, id) => ({ id }))

function Example(props: Partial<AdvancedFlatListProps<Row>>) {
  return (
    <View style={{ height: 320 }}>
      <AdvancedFlatList
        contentState={SUCCESS_CONTENT_STATE}
        renderItem={({ item }) => <Cell title={`Card ${item.id + 1}`} size="small" onPress={() => {}} />}
        ListHeaderComponent={<SectionTitle title="Cards" />}
        emptyPlaceholder="No cards yet"
        {...props}
      />
    </View>
  )
}

const renderSkeleton = () => (
  <View style={{ padding: 16 }}>
    <Skeleton width="70%" height={22} />
  </View>
)

export const page: GalleryPage = {
  title: 'List with content states',
  states: [
    { name: '3,000 rows', render: () => <Example data={ROWS} /> },
    {
      name: 'first load, with skeletons',
      render: () => <Example contentState={LOADING_CONTENT_STATE} renderSkeletonItem={renderSkeleton} />,
    },
    { name: 'first load, with a spinner', render: () => <Example contentState={LOADING_CONTENT_STATE} /> },
    {
      name: 'loading again',
      render: () => <Example contentState={LOADING_CONTENT_STATE} data={ROWS.slice(0, 3)} />,
    },
    { name: 'a further page', render: () => <Example data={ROWS.slice(0, 3)} isLoadingMore /> },
    { name: 'empty', render: () => <Example /> },
    { name: 'not started', render: () => <Example contentState={NOT_STARTED_CONTENT_STATE} /> },
    { name: 'two columns', render: () => <Example data={ROWS} numColumns={2} gap={8} /> },
  ],
}
