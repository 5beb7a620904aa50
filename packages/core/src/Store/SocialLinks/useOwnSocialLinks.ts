import { baseCallAPI } from '@core/API/callAPI'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { SocialLink } from '@core/Models/SocialLink'
import { useCallback, useEffect } from 'react'
import { create } from 'zustand'
import { selectUserId } from '../Auth/AuthSelectors'
import { useAppSelector } from '../Utils/useAppSelector'
import { SocialLinksAPI } from './SocialLinksAPI'

type Held = {
  userId: number | undefined
  links: readonly SocialLink[]
  /** Increases with each change by the user. */
  changesCount: number
}

/** Stored with the user's id, so that the next account on this device does not see them. */
const useHeldLinks = create<Held>(() => ({ userId: undefined, links: [], changesCount: 0 }))

const NONE: readonly SocialLink[] = []

/** The links of the current user, shared by all screens that show them. Each screen reloads them. */
export function useOwnSocialLinks() {
  const userId = useAppSelector(selectUserId)
  const held = useHeldLinks()
  const links = held.userId === userId ? held.links : NONE

  const load = useCallback(
    async function loadLinks(): Promise<void> {
      if (userId === undefined) return
      const { changesCount } = useHeldLinks.getState()
      const { response } = await baseCallAPI(SocialLinksAPI.getUserSocialLinks, userId)
      if (!response) return
      // These links were requested before the user's latest change, and would undo it.
      if (useHeldLinks.getState().changesCount !== changesCount) return loadLinks()
      useHeldLinks.setState({ userId, links: response.data.serialized_links })
    },
    [userId],
  )
  useEffect(() => {
    load()
  }, [load])

  const keep = (change: (links: readonly SocialLink[]) => readonly SocialLink[]) =>
    useHeldLinks.setState(state => ({
      userId,
      links: change(state.userId === userId ? state.links : NONE),
      changesCount: state.changesCount + 1,
    }))

  return {
    links,
    /** New links come first, changed ones keep their place. */
    saveLink: (link: SocialLink) =>
      keep(list =>
        list.some(({ id }) => id === link.id)
          ? list.map(known => (known.id === link.id ? link : known))
          : [link, ...list],
      ),
    /** Removes the link at once, and restores it if the service refuses. */
    async deleteLink(id: number) {
      const index = links.findIndex(link => link.id === id)
      const deleted = links.slice(index, index + 1)
      const remove = (list: readonly SocialLink[]) => list.filter(link => link.id !== id)
      keep(remove)
      const { error } = await baseCallAPI(SocialLinksAPI.deleteUserSocialLink, id)
      // A load in the meantime may have brought the link back.
      keep(remove)
      if (!error) return
      keep(list => [...list.slice(0, index), ...deleted, ...list.slice(index)])
      Alert.showError(error)
    },
  }
}
