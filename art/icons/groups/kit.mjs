// The UI sprites that all screens are built from. Each entry of `sprites` is {w, h, body, border}: the size in pixels,
// the SVG, and the nine-slice border [left, top, right, bottom] or null.
import { star, tiles } from '../drawing.mjs';

const INK = '#1d1b3a';
const COLOURS = ['grey', 'green', 'blue', 'purple', 'orange', 'red'];    // also the rarities, from common to mythic
export const sprites = {};

const add = (name, w, h, border, body) => { sprites[name] = { w, h, border, body }; };
const box = (x, y, w, h, r, fill, more = '') => `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`;
const verticalGradient = (id, ...stops) => `<linearGradient id="${id}" x2="0" y2="1">${stops.map((s, i) => `<stop offset="${i / (stops.length - 1)}" stop-color="${s}"/>`).join('')}</linearGradient>`;
const glow = (id, ...stops) => `<radialGradient id="${id}">${stops.map(([at, c, a = 1]) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${a}"/>`).join('')}</radialGradient>`;

/** Mix two '#rrggbb' colours; share = 0 gives a, 1 gives b. */
function mix(a, b, share) {
  const [p, q] = [a, b].map(c => parseInt(c.slice(1), 16));
  return '#' + [16, 8, 0].map(s => Math.round((p >> s & 255) * (1 - share) + (q >> s & 255) * share).toString(16).padStart(2, '0')).join('');
}

// ---- buttons: a bright face over a dark lip. The pressed state lowers the face onto the lip.
function button(w, h, r, [top, middle, dark], lip, { sunk = 0, gloss = .5 } = {}) {
  return `<defs>${verticalGradient('a', top, middle)}</defs>${box(0, sunk, w, h - sunk, r, INK)}${box(5, 5 + sunk, w - 10, h - 10 - sunk, r - 5, dark)}
    ${box(5, 5 + sunk, w - 10, h - 10 - lip - sunk, r - 5, 'url(#a)')}${box(r * .75, 10 + sunk, w - r * 1.5, 7, 3.5, '#fff', `opacity="${gloss}"`)}`;
}

for (const colour of COLOURS) {
  const [top, middle, dark] = tiles[colour];
  add(`button_${colour}`, 88, 104, [36, 36, 36, 46], button(88, 104, 30, tiles[colour], 12));
  add(`button_${colour}_pressed`, 88, 104, [36, 44, 36, 38], button(88, 104, 30, [mix(top, middle, .6), mix(middle, dark, .2), dark], 4, { sunk: 8, gloss: .2 }));
  add(`button_${colour}_off`, 88, 104, [36, 36, 36, 46], button(88, 104, 30, [mix(top, '#aab6d8', .94), mix(middle, '#8290ba', .94), mix(dark, '#5b6893', .94)], 12, { gloss: .2 }));
  add(`button_${colour}_dim`, 88, 104, [36, 36, 36, 46], button(88, 104, 30, tiles[colour].map(tone => mix(tone, '#33407f', .45)), 12, { gloss: .2 }));

  // Dialog title bar; overlaps the top edge of `panel`.
  add(`header_${colour}`, 120, 116, [50, 50, 50, 20], `<defs>${verticalGradient('a', top, middle)}</defs>
    <path d="M0 116V46A46 46 0 0 1 46 0H74A46 46 0 0 1 120 46V116z" fill="${INK}"/>
    <path d="M6 103V46A40 40 0 0 1 46 6H74A40 40 0 0 1 114 46V103z" fill="url(#a)"/>
    ${box(6, 103, 108, 8, 0, dark)}${box(36, 13, 48, 7, 3.5, '#fff', 'opacity=".5"')}`);

  // Ribbon for headlines: the ends fold back.
  add(`ribbon_${colour}`, 240, 112, [84, 0, 84, 0], `<defs>${verticalGradient('a', top, middle)}</defs>
    <g stroke="${INK}" stroke-width="6" stroke-linejoin="round"><path d="M4 28H70V106H4L24 67z" fill="${dark}"/><path d="M236 28H170V106H236L216 67z" fill="${dark}"/>
    <path d="M36 86 70 106V86zM204 86 170 106V86z" fill="${mix(dark, INK, .5)}"/>${box(36, 4, 168, 82, 12, 'url(#a)')}</g>
    ${box(48, 12, 144, 6, 3, '#fff', 'opacity=".5"')}`);

  // A card has an image area and a dark band for the level or amount. A frame is a card without the band.
  const card = (w, h, band) => `<defs>${verticalGradient('a', mix(top, '#ffffff', .25), middle)}${verticalGradient('b', mix(middle, top, .35), mix(middle, dark, .55))}</defs>
    ${box(0, 0, w, h, 26, INK)}${box(5, 5, w - 10, h - 10, 21, dark)}${box(5, 5, w - 10, h - 17, 21, 'url(#a)')}${box(14, 14, w - 28, h - 34, 14, 'url(#b)')}
    ${band ? `<path d="M14 ${h - 62}H${w - 14}V${h - 34}A14 14 0 0 1 ${w - 28} ${h - 20}H28A14 14 0 0 1 14 ${h - 34}z" fill="${INK}" opacity=".45"/>` : ''}`;
  add(`card_${colour}`, 96, 152, [34, 34, 34, 66], card(96, 152, true));
  add(`frame_${colour}`, 96, 104, [34, 34, 34, 40], card(96, 104, false));

  // Progress bar fill; inset by 5 pixels from `bar`.
  add(`fill_${colour}`, 56, 38, [20, 16, 20, 18], `<defs>${verticalGradient('a', top, middle)}</defs>${box(0, 0, 56, 38, 16, dark)}${box(0, 0, 56, 32, 16, 'url(#a)')}${box(12, 6, 32, 6, 3, '#fff', 'opacity=".6"')}`);
  // Corner tag: "x5", "NEW", "Lv. 3".
  add(`tag_${colour}`, 64, 52, [24, 0, 24, 0], `<defs>${verticalGradient('a', top, middle)}</defs>${box(0, 0, 64, 52, 20, INK)}${box(4, 4, 56, 44, 16, dark)}${box(4, 4, 56, 39, 16, 'url(#a)')}`);
  // Starburst for discounts and announcements.
  const points = Array.from({ length: 32 }, (_, k) => { const r = k % 2 ? 52 : 62, a = Math.PI * k / 16; return `${64 + r * Math.sin(a)} ${64 - r * Math.cos(a)}`; }).join('L');
  add(`burst_${colour}`, 128, 128, null, `<defs>${verticalGradient('a', top, middle)}</defs><path d="M${points}z" fill="url(#a)" stroke="${INK}" stroke-width="5" stroke-linejoin="round"/><circle cx="64" cy="64" r="44" fill="none" stroke="#fff" stroke-width="3" opacity=".45"/>`);
}

// ---- surfaces
add('page', 64, 256, [2, 2, 2, 2], `<defs>${verticalGradient('a', '#4b93f7', '#2f6fe0', '#1f4cae')}</defs><rect x="-4" y="-4" width="72" height="264" fill="url(#a)"/>`);
add('pattern', 256, 256, [0, 0, 0, 0], `<g fill="#fff" opacity=".07">${[[64, 64, 20], [192, 192, 20]].map(([x, y, t]) => `<path transform="rotate(${t} ${x} ${y})" d="${star(x, y, 42, 20)}"/>`).join('')}
  ${[[192, 64], [64, 192]].map(([x, y]) => `<path transform="translate(${x} ${y}) rotate(-18)" d="M-30-16a14 14 0 0 1 14-14h32a14 14 0 0 1 14 14v32a14 14 0 0 1-14 14h-32a14 14 0 0 1-14-14z"/>`).join('')}</g>`);
add('panel', 128, 128, [52, 52, 52, 56], `<defs>${verticalGradient('a', '#f6f9ff', '#dde8fc')}</defs>${box(0, 0, 128, 128, 46, INK)}${box(6, 6, 116, 116, 40, '#9db2de')}${box(6, 6, 116, 106, 40, '#fff')}${box(12, 12, 104, 94, 34, 'url(#a)')}`);
add('panel_dark', 128, 128, [46, 46, 46, 50], `<defs>${verticalGradient('a', '#35599f', '#2a4585')}</defs>${box(0, 0, 128, 128, 40, INK)}${box(5, 5, 118, 118, 35, '#1a2c5c')}${box(5, 5, 118, 110, 35, '#5f8ada')}${box(10, 10, 108, 100, 30, 'url(#a)')}`);
add('row', 96, 96, [34, 34, 34, 38], `<defs>${verticalGradient('a', '#ffffff', '#e6eefc')}</defs>${box(0, 0, 96, 96, 28, INK)}${box(4, 4, 88, 88, 24, '#a3b6de')}${box(4, 4, 88, 80, 24, 'url(#a)')}`);
add('row_gold', 96, 96, [34, 34, 34, 38], `<defs>${verticalGradient('a', '#fff6c8', '#ffe07a')}</defs>${box(0, 0, 96, 96, 28, INK)}${box(4, 4, 88, 88, 24, '#d98a10')}${box(4, 4, 88, 80, 24, 'url(#a)')}`);
add('row_dark', 96, 96, [34, 34, 34, 38], `<defs>${verticalGradient('a', '#4a74c4', '#3a60ad')}</defs>${box(0, 0, 96, 96, 28, INK)}${box(4, 4, 88, 88, 24, '#22397a')}${box(4, 4, 88, 80, 24, 'url(#a)')}${box(20, 9, 56, 5, 2.5, '#fff', 'opacity=".25"')}`);
add('inset', 72, 72, [28, 28, 28, 28], `${box(0, 0, 72, 72, 24, '#a9bbe0')}${box(0, 4, 72, 68, 24, '#c9d7f2')}`);
add('inset_dark', 72, 72, [28, 28, 28, 28], `${box(0, 0, 72, 72, 24, '#101c42', 'opacity=".75"')}${box(3, 7, 66, 62, 21, '#1b2c5e', 'opacity=".9"')}`);
add('slot', 96, 104, [34, 34, 34, 40], `${box(0, 0, 96, 104, 26, INK)}${box(5, 5, 86, 94, 21, '#22386f')}${box(5, 11, 86, 88, 21, '#2d4a8e')}<rect x="16" y="20" width="64" height="68" rx="14" fill="none" stroke="#6f95dd" stroke-width="4" opacity=".5"/>`);
add('pill', 76, 72, [36, 0, 36, 0], box(0, 0, 76, 72, 36, INK, 'opacity=".74"'));
add('shade', 72, 72, [24, 24, 24, 24], box(0, 0, 72, 72, 21, INK, 'opacity=".62"'));
add('tooltip', 96, 96, [36, 36, 36, 36], `${box(0, 0, 96, 96, 30, INK)}${box(5, 5, 86, 86, 25, '#fff')}`);
add('tooltip_arrow', 56, 40, null, `<path d="M0 0H56L28 38z" fill="${INK}"/><path d="M8-2H48L28 29z" fill="#fff"/>`);
add('shadow', 128, 128, [56, 56, 56, 56], `<defs><filter id="f"><feGaussianBlur stdDeviation="11"/></filter></defs><rect x="28" y="28" width="72" height="72" rx="26" fill="${INK}" opacity=".7" filter="url(#f)"/>`);
add('selected', 112, 112, [44, 44, 44, 44], `<rect x="6" y="6" width="100" height="100" rx="30" fill="none" stroke="${INK}" stroke-width="12"/><rect x="6" y="6" width="100" height="100" rx="30" fill="none" stroke="#fff27a" stroke-width="7"/>`);

// ---- bars, tabs, switches
add('bar', 60, 48, [24, 22, 24, 22], `${box(0, 0, 60, 48, 22, INK)}${box(5, 5, 50, 38, 16, '#37406f')}${box(5, 5, 50, 8, 4, '#262b54')}`);
add('tabs', 80, 96, [32, 0, 32, 0], `${box(0, 0, 80, 96, 30, INK)}${box(5, 5, 70, 86, 25, '#1f3a80')}`);
add('tab_on', 80, 96, [32, 0, 32, 0], button(80, 96, 28, tiles.orange, 9));
add('switch_on', 132, 72, null, `<defs>${verticalGradient('a', tiles.green[1], tiles.green[0])}</defs>${box(0, 0, 132, 72, 36, INK)}${box(5, 5, 122, 62, 31, 'url(#a)')}`);
add('switch_off', 132, 72, null, `<defs>${verticalGradient('a', '#7480a0', '#a6b1cc')}</defs>${box(0, 0, 132, 72, 36, INK)}${box(5, 5, 122, 62, 31, 'url(#a)')}`);
add('switch_knob', 72, 72, null, `<defs>${verticalGradient('a', '#ffffff', '#d5e0f7')}</defs><circle cx="36" cy="36" r="36" fill="${INK}"/><circle cx="36" cy="36" r="31" fill="#98a9cf"/><circle cx="36" cy="33.500" r="28.500" fill="url(#a)"/>`);
add('nav', 64, 196, [2, 20, 2, 2], `<defs>${verticalGradient('a', '#2c55b8', '#1b3884')}</defs><rect x="-4" y="0" width="72" height="200" fill="${INK}"/><rect x="-4" y="5" width="72" height="200" fill="#79b4ff"/><rect x="-4" y="11" width="72" height="200" fill="url(#a)"/>`);
add('nav_on', 112, 200, [44, 44, 44, 60], `<defs>${verticalGradient('a', '#ffe27a', '#ff9f1a')}</defs>${box(0, 0, 112, 240, 34, INK)}${box(5, 5, 102, 240, 29, 'url(#a)')}${box(26, 12, 60, 7, 3.500, '#fff', 'opacity=".6"')}`);

// ---- badges and markers
add('dot', 56, 56, null, `<defs>${verticalGradient('a', '#ff8a8a', '#f0283f')}</defs><circle cx="28" cy="28" r="27" fill="${INK}"/><circle cx="28" cy="28" r="22.500" fill="url(#a)"/><path d="M28 15v15" stroke="#fff" stroke-width="7" stroke-linecap="round"/><circle cx="28" cy="40" r="4" fill="#fff"/>`);
add('dot_new', 40, 40, null, `<defs>${verticalGradient('a', '#ff8a8a', '#f0283f')}</defs><circle cx="20" cy="20" r="19" fill="${INK}"/><circle cx="20" cy="20" r="14.500" fill="url(#a)"/>`);
add('pip_on', 40, 40, null, `<defs>${verticalGradient('a', '#fff27a', '#ffb01a')}</defs><circle cx="20" cy="20" r="19" fill="${INK}"/><circle cx="20" cy="20" r="14.500" fill="url(#a)"/><ellipse cx="16" cy="14" rx="5" ry="3.500" fill="#fff" opacity=".8"/>`);
add('pip_off', 40, 40, null, `<circle cx="20" cy="20" r="19" fill="${INK}"/><circle cx="20" cy="20" r="14.500" fill="#4a5587"/>`);
add('tick', 72, 72, null, `<path d="M12 38 29 55 60 19" fill="none" stroke="${INK}" stroke-width="23" stroke-linecap="round" stroke-linejoin="round"/><path d="M12 38 29 55 60 19" fill="none" stroke="#6fe04a" stroke-width="12" stroke-linecap="round" stroke-linejoin="round"/>`);
const arrow = (colour, turn) => `<g transform="rotate(${turn} 32 32)"><path d="M32 7 56 33H43V56H21V33H8z" fill="${colour}" stroke="${INK}" stroke-width="6" stroke-linejoin="round"/></g>`;
add('arrow_up', 64, 64, null, arrow('#6fe04a', 0));
add('arrow_down', 64, 64, null, arrow('#ff5a5a', 180));
add('arrow_right', 64, 64, null, arrow('#fff27a', 90));
add('arrow_right_green', 64, 64, null, arrow('#6fe04a', 90));
add('arrow_right_green_outline', 64, 64, null, arrow('#6fe04a', 90).replace(INK, '#ffffff'));
for (const [name, colour] of Object.entries({ done: tiles.green, now: tiles.orange, next: ['#8fb4ee', '#5b83cf', '#37599f'], boss: tiles.red, plain: ['#ffffff', '#d2d2dc', '#8c8ca0'] }))
  add(`hex_${name}`, 112, 124, null, `<defs>${verticalGradient('a', colour[0], colour[1])}</defs><path d="M56 5 107 33V91L56 119 5 91V33z" fill="${colour[2]}" stroke="${INK}" stroke-width="8" stroke-linejoin="round"/><path d="M56 9 103 35V82L56 108 9 82V35z" fill="url(#a)"/><path d="M56 16 96 38" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".5"/>`);
add('crack', 128, 128, null, `<g fill="none" stroke-linejoin="round" stroke-linecap="round">${['#ffffff" stroke-opacity=".35', INK].map((c, i) => `<path transform="translate(${2 - 2 * i} ${3 - 3 * i})" stroke="${c}" stroke-width="5" d="M62 6 54 34 70 52 58 70 74 92 66 122M54 34 28 42 8 36M70 52 98 46 120 58M58 70 34 84 22 108M74 92 100 98"/>`).join('')}</g>`);

// The right wing of an offer's header; its root is at the lower left.
const feather = ([x, y, bend], scale, fill) => `<path transform="translate(18 176) scale(${scale})" fill="${fill}" stroke="${INK}" stroke-width="${6 / scale}" stroke-linejoin="round"
  d="M0 0C${x * .2} ${y * .6 - bend} ${x * .7} ${y - bend / 2} ${x} ${y}C${x} ${y + 52} ${x * .6} ${y * .5 + 40} 0 22z"/>`;
const FEATHERS = [[262, -166, 22], [256, -92, 14], [222, -30, 10], [165, 16, 10]];
add('wing', 296, 224, null, `<defs>${verticalGradient('a', '#ffffff', '#bcd6ff')}${verticalGradient('b', '#fff3a0', '#ffb01a')}</defs>
  ${FEATHERS.map(f => feather(f, 1, 'url(#a)')).join('')}${FEATHERS.map(f => feather(f, .5, 'url(#b)')).join('')}`);

// ---- light effects
add('rays', 256, 256, null, `<g transform="scale(.5)"><defs>${glow('a', [0, '#fff', .9], [.35, '#fff', .5], [1, '#fff', 0])}</defs><path fill="url(#a)" d="${Array.from({ length: 12 }, (_, k) => {
  const p = (d, r) => `${(256 + r * Math.sin(d * Math.PI / 180)).toFixed(1)} ${(256 - r * Math.cos(d * Math.PI / 180)).toFixed(1)}`;
  return `M256 256L${p(k * 30 - 7.500, 256)}L${p(k * 30 + 7.500, 256)}z`;
}).join('')}"/></g>`);
add('glow', 128, 128, null, `<defs>${glow('a', [0, '#fff', 1], [.4, '#fff', .55], [1, '#fff', 0])}</defs><circle cx="64" cy="64" r="64" fill="url(#a)"/>`);
add('spark', 64, 64, null, `<path d="M32 0C34 24 40 30 64 32 40 34 34 40 32 64 30 40 24 34 0 32 24 30 30 24 32 0z" fill="#fff"/>`);

// ---- multiplier wheel: segments on an arc. The needle's pivot is centred, 612 pixels below the top edge.
const WHEEL = [[-36, -21, 'blue'], [-21, -7, 'purple'], [-7, 7, 'orange'], [7, 21, 'purple'], [21, 36, 'blue']];
{
  const at = (deg, r) => `${(368 + r * Math.sin(deg * Math.PI / 180)).toFixed(1)} ${(620 - r * Math.cos(deg * Math.PI / 180)).toFixed(1)}`;
  const segment = (a, b, inner, outer) => `M${at(a, outer)}A${outer} ${outer} 0 0 1 ${at(b, outer)}L${at(b, inner)}A${inner} ${inner} 0 0 0 ${at(a, inner)}z`;
  add('wheel', 736, 262, null, `<defs>${COLOURS.map(c => verticalGradient(c, tiles[c][0], tiles[c][1])).join('')}</defs>
    <path d="${segment(-36, 36, 462, 612)}" fill="${INK}" stroke="${INK}" stroke-width="14" stroke-linejoin="round"/>
    ${WHEEL.map(([a, b, c]) => `<path d="${segment(a + .35, b - .35, 466, 608)}" fill="${tiles[c][2]}"/><path d="${segment(a + .35, b - .35, 480, 608)}" fill="url(#${c})"/>
    <path d="${segment(a + 1.2, b - 1.2, 594, 600)}" fill="#fff" opacity=".5"/>`).join('')}`);
  add('wheel_hand', 96, 132, null, `<defs>${verticalGradient('a', '#ffffff', '#c5d4f2')}</defs><path d="M48 6 84 74A38 38 0 1 1 12 74z" fill="url(#a)" stroke="${INK}" stroke-width="9" stroke-linejoin="round"/><circle cx="48" cy="86" r="15" fill="#f0384a" stroke="${INK}" stroke-width="6"/>`);
}
