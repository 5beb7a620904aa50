import type { PublishStructuredData } from './types'

export const publishStructuredData: PublishStructuredData = data => {
  const script = document.createElement('script')
  script.type = 'application/ld+json'
  // Escaped, since names and comments come from users and must not close the element.
  script.textContent = JSON.stringify(data).replaceAll('<', '\\u003c')
  document.head.append(script)
  return () => script.remove()
}
