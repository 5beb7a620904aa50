/** The picture that the system shows while the app starts. */
export type BootSplash = { hide: () => void }
