import { create } from 'zustand'

type Launch = { isFirstTime: boolean; setIsFirstTime: (isFirstTime: boolean) => void }

/** Whether this is the first start on this device, for the launch event. */
export const useTrackAppLaunchStore = create<Launch>()(set => ({
  isFirstTime: false,
  setIsFirstTime: isFirstTime => set({ isFirstTime }),
}))
