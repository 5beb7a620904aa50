import type { FrameProcess as FrameProcessContract } from './types'

export const FrameProcess: FrameProcessContract = () => null
