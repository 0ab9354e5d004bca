/** Styles of the phone's own pages. Sizes depend on the shorter side of the screen. */
export const STYLE = `
:host { all: initial }
* { box-sizing: border-box; margin: 0; touch-action: pan-y }
.cover {
  position: fixed; inset: 0; z-index: 40; display: grid; grid-template: minmax(0, 1fr) / minmax(0, 1fr); place-items: center; padding: 2.1em .6em .6em;
  font: 400 clamp(13px, 2.92vmin, 30px)/1.55 "PingFang SC", "Noto Sans SC", "ZCOOL KuaiLe", system-ui, sans-serif; color: #17386b;
  background: rgb(6 26 61 / .6); user-select: none; -webkit-user-select: none; -webkit-tap-highlight-color: transparent;
}
.panel {
  position: relative; display: flex; flex-direction: column; width: min(100%, 34em); max-height: 100%;
  padding: 1.9em .8em .8em; border: .34em solid transparent; border-radius: 1.45em;
  background: linear-gradient(#46bdf8, #1c82dc 42%, #0d489a) padding-box,
    linear-gradient(#fff6be, #ffd654 28%, #f8a81f 62%, #b9600d) border-box;
  box-shadow: 0 0 0 .14em #0b2447, 0 .5em 1em .1em rgb(4 16 44 / .5), inset 0 0 0 .1em #6b3206, inset 0 .12em 0 .1em rgb(255 255 255 / .7);
}
.small { width: min(100%, 22em) }
h1 {
  position: absolute; top: -1.05em; left: 50%; transform: translateX(-50%); padding: .22em 1.6em; white-space: nowrap;
  font-size: 1.45em; font-weight: 600; line-height: 1.5; letter-spacing: .08em; color: #fff; border: .16em solid transparent; border-radius: .6em;
  background: linear-gradient(#ff8f74, #f8453f 45%, #c2202e) padding-box, linear-gradient(#fff6be, #f8a81f 62%, #b9600d) border-box;
  box-shadow: 0 0 0 .1em #0b2447, 0 .15em .2em .1em rgb(6 26 61 / .35); text-shadow: 0 .08em .05em #7d1220, 0 0 .14em #7d1220, 0 0 .14em #7d1220;
}
.well {
  min-height: 3em; overflow: auto; overscroll-behavior: contain; padding: .8em 1em; border-radius: .85em; border: .12em solid #fff;
  background: linear-gradient(#f8fdff, #d6edfb); box-shadow: 0 0 0 .1em #0a3b80; scrollbar-width: thin; scrollbar-color: #7fb8de transparent;
}
.well p + p { margin-top: .5em }
.well h2 { margin: .8em 0 .3em; font-size: 1.1em; font-weight: 600; color: #1270d4 }
.centre { text-align: center; text-wrap: balance }
.note { font-size: .9em; color: #5b7ba6 }
.row { display: flex; flex: none; justify-content: space-around; gap: 1em; margin-top: .8em }
button {
  min-width: 7.2em; min-height: 2.5em; padding: .3em 1.2em .5em; border: 0; border-radius: .85em; cursor: pointer;
  font: inherit; font-size: 1.12em; font-weight: 600; letter-spacing: .06em; color: #fff;
  background: linear-gradient(#fff08a, #ffc928 45%, #ff9d0a);
  box-shadow: 0 0 0 .13em #0b2447, inset 0 -.24em 0 #b4560a, inset 0 .1em 0 .06em rgb(255 255 255 / .55), 0 .3em .1em .1em rgb(6 26 61 / .28);
  text-shadow: 0 .06em .04em #8a3a06, 0 0 .16em #8a3a06, 0 0 .16em #8a3a06, 0 0 .1em #8a3a06;
}
button.green {
  background: linear-gradient(#b4f57a, #4fcf3f 45%, #1fa43a);
  box-shadow: 0 0 0 .13em #0b2447, inset 0 -.24em 0 #0f6b2c, inset 0 .1em 0 .06em rgb(255 255 255 / .55), 0 .3em .1em .1em rgb(6 26 61 / .28);
  text-shadow: 0 .06em .04em #0f5a22, 0 0 .16em #0f5a22, 0 0 .16em #0f5a22, 0 0 .1em #0f5a22;
}
button:active { padding: .5em 1.2em .3em; filter: brightness(.94) }
button:disabled { filter: grayscale(1) }
textarea {
  display: block; width: 100%; height: 7em; padding: .5em .7em; resize: none; font: inherit; color: inherit;
  background: #fff; border: .12em solid #7fb8de; border-radius: .65em; outline: none;
}
textarea:focus { border-color: #ffb81f }
textarea::placeholder { color: #8ca6c6 }
.launch { z-index: 30; padding: 0; background: #0a3f8e; transition: opacity .3s }
.launch svg { position: absolute; inset: 0; width: 100%; height: 100% }
@media (prefers-reduced-motion: no-preference) {
  .wave { animation: drift 9s linear infinite }
  .wave.middle { animation-duration: 7s }
  .wave.near { animation-duration: 5s }
  .bubble { animation: rise 5s ease-in infinite }
  .bubble:nth-of-type(2n) { animation-delay: -2s }
  .bubble:nth-of-type(3n) { animation-delay: -3.3s }
}
@keyframes drift { to { transform: translateX(-260px) } }
@keyframes rise { 0% { opacity: 0 } 20%, 70% { opacity: 1 } 100% { opacity: 0; transform: translateY(-190px) } }
.ended { background: none; cursor: pointer }
.again { position: absolute; top: 69%; display: grid; gap: .3em; font-size: 1.2em; color: #fff; text-shadow: 0 .06em .2em #0b2447 }
.gone { opacity: 0; pointer-events: none }
`;

/** A row of waves, 260 units long each. The row moves by one wave and starts again, so it is one wave longer than the window. */
const wave = (y: number, height: number, colours: [string, string], id: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${colours[0]}"/><stop offset="1" stop-color="${colours[1]}"/></linearGradient>` +
  `<path class="wave ${id}" d="M-400 ${y}${`q65 ${height} 130 0t130 0`.repeat(9)}V800H-400Z" fill="url(#${id})" stroke="#d8f6ff" stroke-width="3" stroke-opacity=".7"/>`;

const rays = Array.from({ length: 18 }, (_, i) => `<path d="M0 0L-70 -1100H70Z" transform="rotate(${i * 20})"/>`).join('');

const bubbles = [
  [212, 650, 12],
  [246, 620, 6],
  [410, 690, 9],
  [860, 700, 7],
  [1052, 636, 9],
  [1084, 674, 15],
]
  .map(([x, y, r]) => `<circle class="bubble" cx="${x}" cy="${y}" r="${r}"/>`)
  .join('');

/** The launch picture. The sea fills the window, and the game's name has the same position as in the start scene. */
export const LAUNCH = `<svg viewBox="0 0 1280 720" preserveAspectRatio="xMidYMid slice" xmlns="http://www.w3.org/2000/svg">
<defs>
<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#1f8fe8"/><stop offset=".62" stop-color="#b9ecff"/></linearGradient>
</defs>
<rect x="-400" width="2080" height="720" fill="url(#sky)"/>
<g transform="translate(640 280)" fill="#fff" opacity=".2">${rays}</g>
${wave(440, 9, ['#7fe3f2', '#2fb4e4'], 'far')}${wave(492, 12, ['#4fcbf0', '#1478cc'], 'middle')}
${wave(556, 15, ['#2aa6e6', '#0a2f66'], 'near')}
<g fill="none" stroke="#bff0ff" stroke-width="3" opacity=".55">${bubbles}</g>
</svg>
<svg viewBox="0 0 1280 720" xmlns="http://www.w3.org/2000/svg">
<image href="launch.webp" x="180" y="120" width="920" height="236"/>
<text x="640" y="674" text-anchor="middle" font-size="22" font-family="'ZCOOL KuaiLe','PingFang SC',system-ui,sans-serif" fill="#eaf7ff">欢迎来到WexoKapro</text>
</svg>`;
