const TEXT = '<p>What are the <b>3 different types of equilibrium</b> in physics?</p>'

/** A sample card, in the form that the service sends. */
export const rawHtmlPreview = `<style>
.card { padding-top: 20px; font-family: Arial; font-size: 20px; text-align: center; color: black; background-color: white; }
li p:first-child { display: inline; }
</style>
<div class="card"><div id="ferno_front">${TEXT}</div><div id="ttsFrontSide"></div><hr id="answer"><div id="ferno_back">${TEXT}</div><div id="ttsBackSide"></div></div>`
