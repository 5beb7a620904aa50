import { StyleSheet, View } from 'react-native'
import Pdf from 'react-native-pdf'
import type { PdfPages } from './types'

/** Replaces the library's indicator, which shows "0.00%" on each page until its file is open. */
const renderNothing = () => <View />

export const { PdfInfo, PdfPage } = {
  PdfInfo: ({ uri, onLoad, onError }) => (
    <Pdf
      source={{ uri }}
      renderActivityIndicator={renderNothing}
      enableAnnotationRendering={false}
      onLoadComplete={onLoad}
      onError={onError}
      style={styles.invisible}
    />
  ),
  PdfPage: ({ uri, pageNumber, width, height }) => (
    <Pdf
      source={{ uri }}
      renderActivityIndicator={renderNothing}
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
