import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { parentPort } from 'node:worker_threads'
import kuromoji, { type IpadicFeatures, type Tokenizer } from '@sglkc/kuromoji'

const PACKAGE = createRequire(import.meta.filename).resolve('@sglkc/kuromoji/package.json')

/** The sounds of numbers before these words, from one on. Where the dictionary is right, there is a dash. */
const COUNTED: Readonly<Record<string, string>> = {
  人: 'ヒトリ フタリ - ヨニン',
  時: '- - - ヨジ - - シチジ - クジ',
  日: '- フツカ ミッカ ヨッカ イツカ ムイカ ナノカ ヨーカ ココノカ トーカ',
  月: 'イチガツ ニガツ サンガツ シガツ ゴガツ ロクガツ シチガツ ハチガツ クガツ ジューガツ ジューイチガツ ジューニガツ',
}
/** "三日月" is a crescent. */
const COUNT = /(?<![\d一二三四五六七八九十百千])(\d\d?|[一二三四五六七八九十])([人時日月])(間?)(?!月)/g

const readCounted = (text: string) =>
  text
    .replace(/(?<![\d一二三四五六七八九十百千])(?:20|二十)日/g, 'ハツカ')
    .replace(COUNT, (whole, sign: string, word: string, span: string) => {
      const number = Number(sign) || '一二三四五六七八九十'.indexOf(sign) + 1
      const sound = COUNTED[word]?.split(' ')[number - 1] ?? '-'
      return sound === '-' ? whole : sound + (span && 'カン')
    })

/** Signs that the engine would name, such as "Chinese letter", instead of reading them. */
const UNREADABLE = /[^\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Latin}\p{N}ー、。,.!?]/gu

function pronounce({ surface_form: word, pronunciation, pos }: IpadicFeatures) {
  if (pos === '助動詞' && word === 'う') return 'ー'
  const sound = (word === 'を' ? 'オ' : (pronunciation ?? word)).replace(/^ニッポン/, 'ニホン')
  const text = sound.replace(UNREADABLE, '')
  return /^[助記]/.test(pos) ? text : ` ${text}`
}

/** "日本語を勉強します" as it sounds: "ニホンゴオ ベンキョー シマス". */
const toSound = (tokenizer: Tokenizer<IpadicFeatures>, text: string) =>
  tokenizer
    .tokenize(readCounted(text.normalize('NFKC')).replace(/何(?=[でのと])/g, 'ナン'))
    .map(pronounce)
    .join('')
    .trim()

const tokenizer = new Promise<Tokenizer<IpadicFeatures>>((resolve, reject) =>
  kuromoji
    .builder({ dicPath: join(dirname(PACKAGE), 'dict') })
    .build((error, built) => (error ? reject(error) : resolve(built))),
)

parentPort?.on('message', async (text: string) => parentPort?.postMessage(toSound(await tokenizer, text)))
