/*
 * Collects the onboarding drawings into one gallery page, where each state is a name with a render
 * function. Nothing is drawn until a state's render is called, and the drawings get fixed widths
 * here instead of measuring the window.
 */
import type { GalleryPage } from '@core/Gallery/types'
import { View } from 'react-native'
import { CompletionArt } from '../Completion/CompletionArt'
import { CalendarArt } from '../Diff2/CalendarArt'
import * as Icons from '../Icons/OnboardingV4Icons'
import { MakingCardsArt } from '../Loading/MakingCardsArt'
import { BellArt } from '../Notification/BellArt'
import { OnboardingV4SocialProof } from '../SocialProof/OnboardingV4SocialProof'
import { StartGraphic } from '../Start/StartGraphic'
import { BrainMascot } from './BrainMascot'

export const page: GalleryPage = {
  title: 'Onboarding art',
  states: [
    {
      name: 'mascot',
      // The poses are written out by hand, so a new entry in ARMS shows up here only once it is
      // added.
      render: () => (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          <BrainMascot pose="waving" width={160} />
          <BrainMascot pose="lifting" width={160} />
          <BrainMascot pose="cheering" width={160} />
        </View>
      ),
    },
    {
      name: 'icons',
      // Goes through the module's exports, so a new icon appears by itself. Each runtime export
      // there has to be a component that takes a size.
      render: () => (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
          {Object.entries(Icons).map(([name, Icon]) => (
            <Icon key={name} size={48} />
          ))}
        </View>
      ),
    },
    { name: 'start', render: () => <StartGraphic width={260} /> },
    { name: 'making cards', render: () => <MakingCardsArt width={260} /> },
    { name: 'calendar', render: () => <CalendarArt width={260} /> },
    { name: 'completion', render: () => <CompletionArt width={260} /> },
    { name: 'bell', render: () => <BellArt width={260} /> },
    {
      name: 'badges',
      render: () => (
        <>
          <OnboardingV4SocialProof type="apple" theme="black" />
          <OnboardingV4SocialProof type="android" />
          <OnboardingV4SocialProof type="rating" />
        </>
      ),
    },
  ],
}
