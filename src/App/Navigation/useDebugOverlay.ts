import { create } from 'zustand'

type DebugOverlay = { isVisible: boolean; setIsVisible: (isVisible: boolean) => void }

/** The panel that floats above every screen while a tester wants it. */
export const useDebugOverlay = create<DebugOverlay>()(set => ({
  isVisible: false,
  setIsVisible: isVisible => set({ isVisible }),
}))
