/** Whether controls are read out to the person. Browsers never tell, so they always may be. */
export type UseIsScreenReaderOn = () => boolean
