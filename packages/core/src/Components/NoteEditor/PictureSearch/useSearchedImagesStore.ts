import { baseCallAPI } from '@core/API/callAPI'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { SearchedImage } from '@core/Models/SearchedImage'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { PictureSearchAPI } from '@core/Store/PictureSearch/PictureSearchAPI'
import { create } from 'zustand'

/** Milliseconds after the last typed letter until the search starts. */
const DEBOUNCE = 500

type ImageSearch = {
  /** Undefined before the first search, and empty when nothing was found. */
  images: readonly SearchedImage[] | undefined
  isLoading: boolean
  error: Error | undefined
  searchQuery: string
}

const INITIAL: ImageSearch = { images: undefined, isLoading: false, error: undefined, searchQuery: '' }

/** The state of the picture search. Only one sheet uses it at a time. */
export const useSearchedImagesStore = create<ImageSearch>(() => INITIAL)

const set = useSearchedImagesStore.setState

/** Increases with each search, so that outdated answers can be ignored. */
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

  /** Keeps the query, whose length is reported when the note is saved. */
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
