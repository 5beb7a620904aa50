import { StyleSheet } from 'react-native'
import Pdf from 'react-native-pdf'
import type { PdfPages } from './types'

const getSource = (uri: string) => ({ uri, cache: true })

export const { PdfInfo, PdfPage } = {
  PdfInfo: ({ uri, onLoad, onError }) => (
    <Pdf
      source={getSource(uri)}
      enableAnnotationRendering={false}
      onLoadComplete={onLoad}
      onError={onError}
      style={styles.invisible}
    />
  ),
  PdfPage: ({ uri, pageNumber, width, height }) => (
    <Pdf
      source={getSource(uri)}
      page={pageNumber}
      singlePage
      fitPolicy={0}
      enableAnnotationRendering={false}
      scrollEnabled={false}
      style={{ width, height }}
    />
  ),
} satisfies PdfPages

const styles = StyleSheet.create({ invisible: { position: 'absolute', width: 1, height: 1, opacity: 0 } })
