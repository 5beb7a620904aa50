import { CoreI18n } from '@core/Localisation/CoreI18n'

/** A sample card, in the form that the service sends. */
export function getRawHtmlPreview(): string {
  const text = `<p>${CoreI18n.t('CardStyle_sample').replaceAll('highlight>', 'b>')}</p>`
  return `<style>
.card { padding-top: 20px; font-family: Arial; font-size: 20px; text-align: center; color: black; background-color: white; }
li p:first-child { display: inline; }
</style>
<div class="card"><div id="ferno_front">${text}</div><div id="ttsFrontSide"></div><hr id="answer"><div id="ferno_back">${text}</div><div id="ttsBackSide"></div></div>`
}
