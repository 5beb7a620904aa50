import { LogWarn } from '@core/Services/CrashReporting/Log'
import { lazy, Suspense } from 'react'
import { View } from 'react-native'
import { FIRST_SLIDE, Slide } from './Slide'

/** The slides and the dots beneath them. */
const HEIGHT = 125

const FirstSlide = () => <Slide {...FIRST_SLIDE} />

/** What moves the slides weighs more than all the settings. Until it is here, and without it, the first one stands. */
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
