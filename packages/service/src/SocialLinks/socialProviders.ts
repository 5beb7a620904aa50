interface SocialProvider {
  id: number
  name: string
  provider: string
  linkType: 'username' | 'link'
  /** The address before the user's handle; null when users enter a whole address. */
  baseUrl: string | null
  /** The network's domains, each including its subdomains. */
  domains: readonly string[]
  color: string
}

/** In the order in which they are offered. */
export const SOCIAL_PROVIDERS: readonly SocialProvider[] = [
  {
    id: 1,
    name: 'Website',
    provider: 'custom_url',
    linkType: 'link',
    baseUrl: null,
    domains: [],
    color: '#5B6472',
  },
  {
    id: 2,
    name: 'Instagram',
    provider: 'instagram',
    linkType: 'username',
    baseUrl: 'https://www.instagram.com/',
    domains: ['instagram.com'],
    color: '#C13584',
  },
  {
    id: 3,
    name: 'TikTok',
    provider: 'tiktok',
    linkType: 'username',
    baseUrl: 'https://www.tiktok.com/@',
    domains: ['tiktok.com'],
    color: '#1B1B1F',
  },
  {
    id: 4,
    name: 'YouTube',
    provider: 'youtube',
    linkType: 'username',
    baseUrl: 'https://www.youtube.com/@',
    domains: ['youtube.com', 'youtu.be'],
    color: '#D93025',
  },
  {
    id: 5,
    name: 'Reddit',
    provider: 'reddit',
    linkType: 'username',
    baseUrl: 'https://www.reddit.com/user/',
    domains: ['reddit.com'],
    color: '#E8590C',
  },
  {
    id: 6,
    name: 'Facebook',
    provider: 'facebook',
    linkType: 'username',
    baseUrl: 'https://www.facebook.com/',
    domains: ['facebook.com', 'fb.com', 'fb.me'],
    color: '#3B6FD4',
  },
]

/** A plain mark of the provider's first letter. One drawing serves all sizes. */
export const drawIcon = ({ name, color }: SocialProvider) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" rx="18" fill="${color}"/>` +
  `<text x="32" y="43" font-family="sans-serif" font-size="32" font-weight="700" fill="#fff" text-anchor="middle">` +
  `${name.slice(0, 1)}</text></svg>`

export function createIconUrls({ provider }: SocialProvider, origin: string) {
  const url = `${origin}/api/social_icons/${provider}.svg`
  return { iconUrl: url, icon512Url: url, icon128Url: url, icon64Url: url }
}
