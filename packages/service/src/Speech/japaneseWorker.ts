import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { parentPort } from 'node:worker_threads'
import kuromoji, { type IpadicFeatures, type Tokenizer } from '@sglkc/kuromoji'

const PACKAGE = createRequire(import.meta.filename).resolve('@sglkc/kuromoji/package.json')

/** Numbers that sound unlike themselves before these words. The dictionary reads each sign alone. */
const COUNTED: Readonly<Record<string, Readonly<Record<number, string>>>> = {
  人: { 1: 'ヒトリ', 2: 'フタリ', 4: 'ヨニン' },
  時: { 4: 'ヨジ', 7: 'シチジ', 9: 'クジ' },
  日: {
    ...{ 2: 'フツカ', 3: 'ミッカ', 4: 'ヨッカ', 5: 'イツカ', 6: 'ムイカ', 7: 'ナノカ', 8: 'ヨーカ' },
    ...{ 9: 'ココノカ', 10: 'トーカ', 20: 'ハツカ' },
  },
  月: {
    ...{ 1: 'イチガツ', 2: 'ニガツ', 3: 'サンガツ', 4: 'シガツ', 5: 'ゴガツ', 6: 'ロクガツ', 7: 'シチガツ' },
    ...{ 8: 'ハチガツ', 9: 'クガツ', 10: 'ジューガツ', 11: 'ジューイチガツ', 12: 'ジューニガツ' },
  },
}
/** "三日月" is a crescent. */
const COUNT = /(?<![\d一二三四五六七八九十百千])(\d\d?|二?十|[一二三四五六七八九])([人時日月])(間?)(?!月)/g
const toNumber = (sign: string) =>
  sign === '二十' ? 20 : Number(sign) || '一二三四五六七八九十'.indexOf(sign) + 1

const readCounted = (text: string) =>
  text.replace(COUNT, (whole, number: string, word: string, span: string) => {
    const sound = COUNTED[word]?.[toNumber(number)]
    return sound ? sound + (span && 'カン') : whole
  })

/** What the engine would name, such as "Chinese letter", instead of reading it. */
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
