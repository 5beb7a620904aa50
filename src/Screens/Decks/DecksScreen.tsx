import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'

export function DecksScreen() {
  return <BaseScreen background="gray" />
}
