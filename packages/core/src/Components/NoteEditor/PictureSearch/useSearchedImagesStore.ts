import { baseCallAPI } from '@core/API/callAPI'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { SearchedImage } from '@core/Models/SearchedImage'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { PictureSearchAPI } from '@core/Store/PictureSearch/PictureSearchAPI'
import { create } from 'zustand'

/** Milliseconds without a key until the search begins. */
const DEBOUNCE = 500

type ImageSearch = {
  /** Absent before the first search, empty when nothing was found. */
  images: readonly SearchedImage[] | undefined
  isLoading: boolean
  error: Error | undefined
  searchQuery: string
}

const INITIAL: ImageSearch = { images: undefined, isLoading: false, error: undefined, searchQuery: '' }

/** The one search for pictures that a sheet shows at a time. */
export const useSearchedImagesStore = create<ImageSearch>(() => INITIAL)

const set = useSearchedImagesStore.setState

/** Grows with every search. An answer that has been overtaken is dropped. */
let latestSearch = 0
let timer: ReturnType<typeof setTimeout> | undefined

async function search(query: string, id: number) {
  const { response, error } = await baseCallAPI(PictureSearchAPI.getImagesByQuery, query)
  if (id !== latestSearch) return
  if (response) {
    AppAnalytics.getInstance().logEvent('unsplash_search_completed', { searchQuerySize: query.length })
    return set({ images: response.data.images, isLoading: false })
  }
  Alert.showError(error)
  set({ images: undefined, isLoading: false, error: new Error(error.message) })
}

export const imageSearch = {
  /** A blank query clears the results. */
  loadImages(query: string) {
    clearTimeout(timer)
    latestSearch += 1
    const id = latestSearch
    if (!query.trim()) return set(INITIAL)
    set({ isLoading: true, error: undefined, searchQuery: query })
    timer = setTimeout(() => search(query, id), DEBOUNCE)
  },

  /** The query stays: the note that takes a picture reports its length when it is saved. */
  clearResults() {
    clearTimeout(timer)
    latestSearch += 1
    set({ images: undefined, isLoading: false, error: undefined })
  },

  async markDownloadedImage(id: string) {
    const { error } = await baseCallAPI(PictureSearchAPI.markDownloadedImage, id)
    if (error) Alert.showError(error)
  },
}
