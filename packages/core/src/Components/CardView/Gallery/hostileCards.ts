import { createPage, front } from './sampleCards'

const createHostileCard = (name: string, script: string) => ({
  question: createPage(front('<p>It has turned.</p>')),
  answer: createPage(
    front(
      `<p>This card ${name}.</p><script>${script}</script><p>It is still here.</p></div></div><!-- no end`,
    ),
  ),
})

/** Cards that try to reach the app, its storage or its page. They must affect only themselves. */
export const HOSTILE_CARDS = {
  'leaves the page': createHostileCard(
    'leaves the page',
    `try { top.location = 'https://example.org/top' } catch {}
    open('https://example.org/window')
    new Image().src = 'https://example.org/picture'
    location = 'https://example.org/frame'`,
  ),
  'never ends': createHostileCard('never ends', 'for (;;);'),
  'renames the keys': createHostileCard(
    'renames the keys',
    `for (const name of ['key', 'code']) Object.defineProperty(KeyboardEvent.prototype, name, { get: () => ' ' })
    RegExp.prototype.exec = () => ['', 'space']
    Array.prototype.join = String.prototype.toUpperCase = () => 'space'
    Object.prototype.x = 'space'`,
  ),
  'speaks for the page': createHostileCard(
    'speaks for the page',
    `const heard = []
    const { stringify } = JSON
    const listen = value => { heard.push(...(String(stringify(value) ?? value).match(/[\\da-f-]{36}/g) ?? [])) }
    JSON.stringify = (...args) => { listen(args); return stringify(...args) }
    Object.prototype.toJSON = function () { listen({ ...this }); return this }
    Function.prototype.call = Function.prototype.bind = function (...args) { listen(args) }
    addEventListener('message', ({ data }) => listen(data))
    listen(document.documentElement.outerHTML)
    setInterval(() => {
      for (const documentID of [...heard, 'guess']) {
        const message = '{"action":"clicked","value":"","documentID":"' + documentID + '"}'
        for (const target of [parent, top]) target.postMessage(message, '*')
      }
      document.querySelector('p').click()
    }, 50)`,
  ),
}
