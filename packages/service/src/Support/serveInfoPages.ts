import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { GUIDES, type Guide } from './guides.ts'

type Page = Pick<Guide, 'title' | 'paragraphs'>

const PRIVACY: Page = {
  title: 'Privacy policy',
  paragraphs: [
    'Tavo keeps what it needs to work: your account (e-mail address, name, username, photo), your decks and cards, and how you study them. Passwords are kept in a form that nobody can read.',
    'Others see your public profile, the decks that you publish or share, and your reviews. Everything else is yours alone.',
    'You can delete your account in its settings at any time. Your decks, cards, pictures and files go with it and cannot be brought back.',
    'Whoever runs this service is responsible for the data on it, and answers your questions about it.',
  ],
}

const TERMS: Page = {
  title: 'Terms of use',
  paragraphs: [
    'What you write stays yours. When you publish a deck, others may study it, copy it and change their copy.',
    'Publish only what you may share, and nothing that harms others. What does not belong in the library is taken out of it.',
    'The service comes as it is. Keep a copy of what you cannot do without: every deck can be exported.',
  ],
}

/** Made with the web app, from the packages in it. */
const LICENCES = '<p><a href="/licences.txt">Licences of the software in the app</a></p>'

const HELP: Page = { title: 'Help & support guide', paragraphs: [] }

const STYLE = `
  :root { color-scheme: light dark; --back: #f4f7fa; --card: #fff; --text: #1c2430; --accent: #0079c7 }
  @media (prefers-color-scheme: dark) { :root { --back: #12161b; --card: #1d232a; --text: #f0f4f8; --accent: #6cc0ff } }
  body { margin: 0; padding: 32px 16px; background: var(--back); color: var(--text); font: 17px/1.6 system-ui, sans-serif }
  main { max-width: 640px; margin: auto; padding: 32px; border-radius: 24px; background: var(--card) }
  h1 { margin: 0 0 16px; font-size: 28px; line-height: 1.25 }
  a { color: var(--accent) }
  li { margin: 8px 0 }`

const escapeHtml = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

const HELP_ADDRESS = '/help/en/'
export const getGuidePath = ({ slug }: Guide) => `${HELP_ADDRESS}articles/${slug}`

const LIST = `<ul>${GUIDES.map(guide => `<li><a href="${getGuidePath(guide)}">${escapeHtml(guide.title)}</a></li>`).join('')}</ul>`

const show = (c: ServiceContext, { title, paragraphs }: Page, end = '') =>
  c.html(`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)} – Tavo</title>
<style>${STYLE}</style>
<main>
<h1>${escapeHtml(title)}</h1>
${paragraphs.map(text => `<p>${escapeHtml(text)}</p>`).join('\n')}
${end}
</main>
</html>`)

/** What the app's settings link to, unless it was built for a website that has these pages itself. */
export function serveInfoPages(app: ServiceApp) {
  app.get('/privacy-policy/', c => show(c, PRIVACY))
  app.get('/terms-of-use/', c => show(c, TERMS, LICENCES))
  app.get(HELP_ADDRESS, c => show(c, HELP, LIST))
  app.get(`${HELP_ADDRESS}articles/:slug`, c => {
    const guide = GUIDES.find(({ slug }) => slug === c.req.param('slug'))
    return guide
      ? show(c, guide, `<p><a href="${HELP_ADDRESS}">${escapeHtml(HELP.title)}</a></p>`)
      : c.redirect(HELP_ADDRESS)
  })
}
