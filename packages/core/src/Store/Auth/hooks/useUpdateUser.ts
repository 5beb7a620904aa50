import { useCallback, useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { type UserChanges, updateUserAction } from '../AuthActions'

type Update = UserChanges & { silent?: boolean; onComplete?: (error?: Error) => void }

/** Shows nothing itself: the caller decides how a failure is told. */
export function useUpdateUser() {
  const dispatch = useAppDispatch()
  const [isUpdatingUser, setIsUpdatingUser] = useState(false)

  const updateUser = useCallback(
    ({ onComplete, silent, ...params }: Update) => {
      setIsUpdatingUser(true)
      const finish = (error?: Error) => {
        setIsUpdatingUser(false)
        onComplete?.(error)
      }
      dispatch(updateUserAction({ params, silent, onComplete: finish }))
    },
    [dispatch],
  )
  return { updateUser, isUpdatingUser }
}
