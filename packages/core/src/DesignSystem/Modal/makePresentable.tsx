import {
  type ComponentType,
  type FunctionComponent,
  type Ref,
  useImperativeHandle,
  useMemo,
  useState,
} from 'react'

type Sheet<Data> = { isVisible: boolean; onClose: () => void; data?: Data }

export type PresentableHandle<Data = unknown> = { show: (data?: Data) => void; hide: () => void }

/** Makes a sheet that is opened and closed by its ref, with the record to act on. */
export function makePresentable<Props extends Sheet<Props['data']>>(
  Component: ComponentType<Props>,
): FunctionComponent<
  Omit<Props, keyof Sheet<unknown>> & { ref?: Ref<PresentableHandle<Exclude<Props['data'], undefined>>> }
>
export function makePresentable(Component: ComponentType<Sheet<unknown>>) {
  return function Presentable({ ref, ...props }: { ref?: Ref<PresentableHandle> }) {
    const [isVisible, setIsVisible] = useState(false)
    const [data, setData] = useState<unknown>()

    const handle = useMemo(
      () => ({
        show: (nextData?: unknown) => {
          setData(() => nextData)
          setIsVisible(true)
        },
        hide: () => setIsVisible(false),
      }),
      [],
    )
    useImperativeHandle(ref, () => handle, [handle])

    return <Component {...props} isVisible={isVisible} onClose={handle.hide} data={data} />
  }
}
