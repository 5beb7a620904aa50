import type { PublishStructuredData } from './types'

export const publishStructuredData: PublishStructuredData = data => {
  const script = document.createElement('script')
  script.type = 'application/ld+json'
  // Names and comments of strangers: none of them may end the element.
  script.textContent = JSON.stringify(data).replaceAll('<', '\\u003c')
  document.head.append(script)
  return () => script.remove()
}
