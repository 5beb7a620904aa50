import { LogWarn } from '@core/Services/CrashReporting/Log'
import { lazy, Suspense } from 'react'
import { View } from 'react-native'
import { FIRST_SLIDE, Slide } from './Slide'

/** The height of the slides and the dots below them. */
const HEIGHT = 125

const FirstSlide = () => <Slide {...FIRST_SLIDE} />

/**
 * The carousel's library is larger than all the settings. Until it has loaded, and if that fails, the first slide is
 * shown.
 */
const SlideCarousel = lazy(() =>
  import('./SlideCarousel').catch(error => {
    LogWarn(error)
    return { default: FirstSlide }
  }),
)

export function BannerSlides() {
  return (
    <View style={{ height: HEIGHT }}>
      <Suspense fallback={<FirstSlide />}>
        <SlideCarousel />
      </Suspense>
    </View>
  )
}
