import { useFrameAhead } from '@core/DesignSystem/Hooks/useFrameAhead'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { PageFrame } from '@core/Platform/PageFrame/PageFrame'
import { useEffect, useReducer, useRef } from 'react'
import { View } from 'react-native'
import { createScriptPolicy } from '../Page/createScriptPolicy'
import { STAGE, StageClient } from './StageClient'
import type { CardPage, HTMLViewProps } from './types'
import { useStageClient } from './useStageClient'

/** Without the app's origin: what a card brings along can reach neither the app nor its storage. */
const SANDBOX = 'allow-scripts'

/** The card that will probably be shown next. */
let pagesAhead: readonly CardPage[] = []

/** A stage that lays out this card and shows nothing, until a view takes it. */
class StageAhead extends PageFrame {
  readonly client = new StageClient({
    send: text => this.post(text),
    // The next view then loads a stage of its own.
    onLost: () => {
      stagesAhead.delete(STAGE)
      this.close()
    },
  })

  constructor() {
    super(STAGE, SANDBOX)
    this.client.setPages(pagesAhead)
    this.listen({ onMessage: text => this.client.receive(text) })
  }

  override close() {
    this.client.close()
    super.close()
  }
}

const stagesAhead = new Map<string, StageAhead>()
const loadStage = () => new StageAhead()

/** A card's scripts would measure this frame, whose size is not the final one. */
const checkRunsNoScript = ({ html }: CardPage) => html.includes(createScriptPolicy())

/** Lays the page out for the view that opens next. */
export function HTMLViewAhead({ page }: Pick<HTMLViewProps, 'page'>) {
  useFrameAhead(stagesAhead, STAGE, loadStage)
  useEffect(() => {
    pagesAhead = page && checkRunsNoScript(page) ? [page] : []
    stagesAhead.get(STAGE)?.client.setPages(pagesAhead)
  }, [page])
  return null
}

export function HTMLView({ title = '', style, onMissedTap, ...props }: HTMLViewProps) {
  const place = useRef<HTMLDivElement>(null)
  const frame = useRef<PageFrame>(undefined)
  const [life, startNewLife] = useReducer((count: number) => count + 1, 0)
  const client = useStageClient(props, { send: text => frame.current?.post(text), onLost: startNewLife })
  // While the frame moves, as when the offline bar slides in, the browser sends its taps to the frame itself.
  const onClick = useLatestCallback(onMissedTap)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new life needs a new frame
  useEffect(() => {
    if (!place.current) return
    const ahead = stagesAhead.get(STAGE)
    stagesAhead.delete(STAGE)
    const stage = ahead ?? new PageFrame(STAGE, SANDBOX)
    frame.current = stage
    stage.element.title = title
    stage.element.setAttribute('aria-label', CoreI18n.t('DeckPreview_cards_counter_title'))
    stage.element.onclick = onClick
    stage.moveTo(place.current)
    stage.listen({ onMessage: text => client.receive(text) })
    if (ahead) client.takeOver(ahead.client)
    return () => stage.close()
  }, [client, life, title, onClick])

  return (
    <View style={style}>
      <div ref={place} style={{ height: '100%' }} />
    </View>
  )
}
