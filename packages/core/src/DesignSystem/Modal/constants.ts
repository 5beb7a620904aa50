/** The name of the host at the root of the app, see `ModalPortalHost`. */
export const MODAL_HOST = 'modal'

export type ModalAnimation = 'slide' | 'fadeUp' | 'fade'
