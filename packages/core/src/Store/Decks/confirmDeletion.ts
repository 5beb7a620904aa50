import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Dispatch } from '@reduxjs/toolkit'
import { loadLightHierarchyAction } from './DecksActions'

type Deletion = {
  title: string
  /** Says what is lost, and who loses it, by what the store holds now. */
  getBody: () => string
  onSubmit: () => void
}

/** Asks before decks are deleted, and once more if another device has changed meanwhile what is lost with them. */
export function confirmDeletion(dispatch: Dispatch, deletion: Deletion) {
  const { title, getBody, onSubmit } = deletion
  const body = getBody()
  dispatch(loadLightHierarchyAction())
  const submit = () => (getBody() === body ? onSubmit() : confirmDeletion(dispatch, deletion))
  Alert.confirmDestructive({ title, body, submit: { title: CoreI18n.t('Common_Delete'), onPress: submit } })
}
