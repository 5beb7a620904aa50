import { deflateSync } from 'node:zlib'

/** A line of text, or the pixels of a scanned page (three bytes each), which may have to be turned. */
type TestPage = string | { pixels: Uint8Array; width: number; height: number; degrees?: number }

const createStream = (content: string | Uint8Array, entries = '') => {
  const bytes = deflateSync(content)
  return Buffer.concat([
    Buffer.from(`<< /Filter /FlateDecode /Length ${bytes.length} ${entries}>>\nstream\n`),
    bytes,
    Buffer.from('\nendstream'),
  ])
}

/** The smallest file that PDF readers accept. */
export function createTestPdf(pages: readonly TestPage[]): Buffer {
  const objects: Buffer[] = []
  const add = (content: string | Buffer) => objects.push(Buffer.from(content))
  const kids = pages.map((_, index) => `${4 + 3 * index} 0 R`).join(' ')
  add('<< /Type /Catalog /Pages 2 0 R >>')
  add(`<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`)
  add('<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>')
  for (const page of pages) {
    const id = objects.length + 1
    const mark = '<< /Type /Font /Subtype /Type1 /BaseFont /Courier >>'
    const resources = `/Font << /F 3 0 R /Mark ${mark} >> /XObject << /I ${id + 2} 0 R >>`
    const size = `/MediaBox [0 0 600 800] /Rotate ${typeof page === 'string' ? 0 : (page.degrees ?? 0)}`
    add(`<< /Type /Page /Parent 2 0 R ${size} /Contents ${id + 1} 0 R /Resources << ${resources} >> >>`)
    if (typeof page === 'string') {
      add(createStream(`BT /F 12 Tf 40 700 Td (${page}) Tj ET`))
      add('null')
    } else {
      const { pixels, width, height } = page
      const entries = `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 `
      add(createStream('q 600 0 0 800 0 0 cm /I Do Q'))
      add(createStream(pixels, entries))
    }
  }

  const chunks: Buffer[] = [Buffer.from('%PDF-1.4\n')]
  const offsets = objects.map((content, index) => {
    const offset = Buffer.concat(chunks).length
    chunks.push(Buffer.from(`${index + 1} 0 obj\n`), content, Buffer.from('\nendobj\n'))
    return offset
  })
  const start = Buffer.concat(chunks).length
  const table = offsets.map(offset => `${String(offset).padStart(10, '0')} 00000 n \n`).join('')
  const count = objects.length + 1
  const trailer = `trailer << /Size ${count} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF`
  return Buffer.concat([...chunks, Buffer.from(`xref\n0 ${count}\n0000000000 65535 f \n${table}${trailer}`)])
}

/** The same file, locked with an unknown password. */
export function lockPdf(pdf: Buffer) {
  const key = `<${'00'.repeat(32)}>`
  const lock = `/ID [<00> <00>] /Encrypt << /Filter /Standard /V 1 /R 2 /P -4 /O ${key} /U ${key} >>`
  return Buffer.from(pdf.toString('latin1').replace('/Root 1 0 R', `$& ${lock}`), 'latin1')
}
