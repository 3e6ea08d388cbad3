// The pictures of the offers.
import { star } from '../drawing.mjs';
import { bolts, defs as paints, gems, gloss, key, line, place, sparkles } from '../pieces.mjs';

const glass = 'M10 7.5h12v1.5q4.5 1.5 4.5 6v11q0 4-4 4h-13q-4 0-4-4v-11q0-4.5 4.5-6z';
const defs = `<defs><linearGradient id="juice" x2="0" y2="1"><stop stop-color="#fff06a"/><stop offset="1" stop-color="#ff9a12"/></linearGradient>
  <clipPath id="glass"><path d="${glass}"/></clipPath></defs>`;
const bolt = (x, y, size) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M.1-.72-.5.12H-.1L-.22.72.5-.2H.08L.3-.72z" fill="#fff" stroke="#1d1b3a" stroke-width="${.5 / size}" stroke-linejoin="round"/>`;

const jar = surface => `${defs}<path d="${glass}" fill="#cdeeff"/>
  <path clip-path="url(#glass)" d="M4 ${surface}q3-1.6 6 0t6 0 6 0 6 0V32H4z" fill="url(#juice)"/>
  <path d="${glass}" fill="none" ${line}/><path d="M8 15v9" stroke="#fff" stroke-width="1.4" stroke-linecap="round" opacity=".8"/>
  <rect x="8.5" y="2.5" width="15" height="5.5" rx="1.8" fill="#b9703c" ${line}/><path d="M10.5 4.2h8" stroke="#e7a86c" stroke-linecap="round"/>${bolt(16.5, 19.5, 8.5)}`;

const link = (x, y, color) => `<g transform="translate(${x} ${y}) rotate(-40)" fill="none">
  <rect x="-7" y="-4.2" width="14" height="8.4" rx="4.2" stroke="#1d1b3a" stroke-width="4"/>
  <rect x="-7" y="-4.2" width="14" height="8.4" rx="4.2" stroke="${color}" stroke-width="2.8"/>
  <path d="M-3-4.6h5" stroke="#fff" stroke-width=".8" stroke-linecap="round" opacity=".8"/></g>`;

const gift = (paper, ribbon) => `<rect x="5.5" y="15" width="21" height="14.5" rx="1.5" fill="url(#${paper})" ${line}/><rect x="3.5" y="11" width="25" height="5.5" rx="1.6" fill="url(#${paper})" ${line}/>
  <rect x="13.2" y="11" width="5.6" height="18.5" fill="url(#${ribbon})" ${line}/><path d="M16 11C11 1 4 5 8.5 10zM16 11C21 1 28 5 23.5 10z" fill="url(#${ribbon})" ${line}/>
  <circle cx="16" cy="10" r="2.4" fill="url(#${ribbon})" ${line}/>${gloss('M6 13h5')}`;

/** An open chest of treasure, with something on top of the heap. */
const chest = (paint, prize) => `${paints}<path d="M4.5 17 6 7.5Q6.5 4.5 10 4.5h12q3.5 0 4 3L27.5 17z" fill="url(#gold)" ${line}/>
  <path d="M7 17 8.2 8.2Q8.5 6.6 10.5 6.6h11q2 0 2.3 1.6L25 17z" fill="#3a2360" ${line}/>${prize}${gems([7.5, 16.5, 8, -24], [24.5, 16.5, 8, 24], [16, 17.5, 8])}
  <path d="M3.5 19h25l-1 11h-23z" fill="url(#${paint})" ${line}/><path d="M3.5 19h3.8l.5 11H4.5zM28.5 19h-3.8l-.5 11h3.3z" fill="url(#gold)" ${line}/>
  <rect x="2.5" y="18.2" width="27" height="3" rx="1.2" fill="url(#gold)" ${line}/><path d="${star(16, 24, 4.6, 2.3)}" fill="url(#gold)" ${line}/>${sparkles([27, 4, 5], [4, 7, 4])}`;

export const drawings = {
  gift_pair: paints + place(gift('crate', 'gold'), 22.5, 13.5, .66, 10) + place(gift('red', 'gold'), 11.5, 18.5, .82, -6) + sparkles([27, 27, 6]),
  starter_chest: chest('crate', place(key('violet', '#ff3d8b'), 20.5, 9.5, .5, -15) + gems([12, 11, 11, -12])),
  ancient_chest: chest('wood', gems([11, 12, 9, -16], [21, 12, 9, 16], [16, 8.5, 11])),
  royal_chest: chest('red', `<path d="M9.5 15 8 6l4.5 3.5L16 2.5l3.5 7L24 6l-1.5 9z" fill="url(#bolt)" ${line}/><circle cx="16" cy="10.5" r="1.6" fill="url(#red)" ${line}/>`),
  cosmic_chest: chest('cloth', bolts([10, 10, 9, -18], [22, 10, 9, 18]) + gems([16, 8.5, 12])),
  haloed_star: `${paints}<path d="${star(16, 19.5, 13.5, 7)}" fill="url(#gold)" ${line}/><path d="${star(16, 19.5, 7.5, 3.9)}" fill="#fff8cf"/>
    <ellipse cx="16" cy="3.8" rx="8" ry="2.4" fill="none" stroke="#8fe6ff" stroke-width="1.8"/>${sparkles([4, 8, 6], [28, 9, 5])}`,
  ...Object.fromEntries([32, 25, 18, 9].map((surface, i) => [`jar_${i}`, jar(surface)])),
  battery: `${defs}<rect x="12" y="1.5" width="8" height="4" rx="1.2" fill="#c9d6f2" ${line}/><rect x="7" y="4.5" width="18" height="26" rx="3.5" fill="#3c4a86" ${line}/>
    <rect x="9" y="6.5" width="14" height="6.5" rx="1.5" fill="#8cf05a"/><rect x="9" y="14" width="14" height="14.5" rx="1.5" fill="url(#juice)"/>
    <path d="M16 7.8v4M14 9.8h4" stroke="#fff" stroke-width="1.3" stroke-linecap="round"/>${bolt(16, 21.2, 8)}`,
  links: link(10.5, 20.6, '#ffb62e') + link(21.5, 11.4, '#ffe45c') + '<path d="M13 18.5 19 13.5" stroke="#1d1b3a" stroke-width="4" stroke-linecap="round"/><path d="M13 18.5 19 13.5" stroke="#dfe9ff" stroke-width="2.8" stroke-linecap="round"/>',
};
