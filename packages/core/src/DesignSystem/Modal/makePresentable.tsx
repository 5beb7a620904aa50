import {
  type ComponentType,
  type FunctionComponent,
  type Ref,
  useCallback,
  useImperativeHandle,
  useState,
} from 'react'

type Sheet<Data> = { isVisible: boolean; onClose: () => void; data?: Data }
type Opening = { id: number; data: unknown; isVisible: boolean }

export type PresentableHandle<Data = unknown> = { show: (data?: Data) => void; hide: () => void }

const hide = (opening: Opening | undefined) => opening && { ...opening, isVisible: false }

/** Makes a sheet that is opened and closed by its ref, with the record to act on. */
export function makePresentable<Props extends Sheet<Props['data']>>(
  Component: ComponentType<Props>,
): FunctionComponent<
  Omit<Props, keyof Sheet<unknown>> & { ref?: Ref<PresentableHandle<Exclude<Props['data'], undefined>>> }
>
export function makePresentable(Component: ComponentType<Sheet<unknown>>) {
  return function Presentable({ ref, ...props }: { ref?: Ref<PresentableHandle> }) {
    const [opening, setOpening] = useState<Opening>()
    const id = opening?.id ?? 0

    useImperativeHandle(
      ref,
      () => ({
        show: data => setOpening(last => ({ id: (last?.id ?? 0) + 1, data, isVisible: true })),
        hide: () => setOpening(hide),
      }),
      [],
    )
    const close = useCallback(() => setOpening(latest => (latest?.id === id ? hide(latest) : latest)), [id])

    // Each opening is a component of its own: it starts anew, and a late answer to the one before does not reach it.
    return (
      opening && (
        <Component key={id} {...props} isVisible={opening.isVisible} onClose={close} data={opening.data} />
      )
    )
  }
}
