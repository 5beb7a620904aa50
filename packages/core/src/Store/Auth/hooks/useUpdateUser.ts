import { useRequest } from '../../Utils/useRequest'
import { type UserChanges, updateUserAction } from '../AuthActions'

export function useUpdateUser() {
  const [sendChanges, isUpdatingUser] = useRequest(updateUserAction)
  const updateUser = (params: UserChanges, onSuccess: () => void) => sendChanges({ params }, { onSuccess })
  return { updateUser, isUpdatingUser }
}
