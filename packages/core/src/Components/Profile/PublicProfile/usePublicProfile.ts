import { AuthAPI } from '@core/Store/Auth/AuthAPI'
import { SocialLinksAPI } from '@core/Store/SocialLinks/SocialLinksAPI'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { useMemo } from 'react'

async function loadProfile(username: string) {
  const profile = await AuthAPI.getUserPublicProfile(username)
  if (!profile.response) return profile
  // If the links fail to load, the profile is shown without them.
  const links = await SocialLinksAPI.getUserSocialLinks(profile.response.data.id)
  const socialLinks = links.response?.data.serialized_links ?? []
  return { response: { ...profile.response, data: { profile: profile.response.data, socialLinks } } }
}

export function usePublicProfile(username: string) {
  const { data, contentState, reload } = useLoadedData(() => loadProfile(username), username)
  const profile = data?.profile
  const decks = useMemo(
    () =>
      profile?.publishedDecks.map(deck => {
        const { id, name, avatarColor, avatarUrl = null } = profile
        return { ...deck, author: { id, name, username: profile.username, avatarColor, avatarUrl } }
      }) ?? [],
    [profile],
  )
  return { profile, decks, socialLinks: data?.socialLinks ?? [], contentState, reload }
}
