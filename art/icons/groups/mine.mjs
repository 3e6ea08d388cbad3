import { defs, gloss, INK, line, place, sparkles } from '../pieces.mjs';

const pickaxe = `<g transform="rotate(-45 16 16)"><rect x="13.7" y="1" width="4.6" height="33" rx="2.2" fill="url(#wood)" ${line}/>
  <rect x="13.3" y="25" width="5.4" height="7" rx="1.5" fill="#f0384a" ${line}/><path d="M0 13.5Q4 3 16 3t16 10.5Q25 9 16 9T0 13.5z" fill="url(#silver)" ${line}/>
  <rect x="12.3" y="2.2" width="7.4" height="8.4" rx="1.6" fill="url(#gold)" ${line}/></g>`;

const pickaxes = (...rows) => rows.map(row => place(pickaxe, ...row)).join('');
const stick = x => `<rect x="${x}" y="9" width="6.4" height="22" rx="2.2" fill="url(#red)" ${line}/>${gloss(`M${x + 1.8} 11.5v4`)}`;

export const drawings = {
  pickaxe: defs + pickaxe,
  pickaxes_pair: defs + pickaxes([15, 17, .88, 5], [17, 17, .88, 85]),

  pickaxes_bundle: `${defs}${pickaxes([12.5, 18.5, .72, 8], [19.5, 18.5, .72, 82], [16, 16, .8, 45])}
    <rect x="11" y="19" width="10" height="4" rx="1.6" fill="url(#crate)" ${line}/>${sparkles([5, 4, 5])}`,

  pickaxes_crate: `${defs}${pickaxes([9.5, 14.5, .58, 15], [22.5, 14.5, .58, 75], [16, 12, .66, 45])}
    <rect x="4" y="18" width="24" height="12.5" rx="1.2" fill="url(#wood)" ${line}/><path d="M4 23.5h24M4 27h24" stroke="#7a3f20" stroke-width=".5"/>
    <path d="M4 18h4v12.5H4zM24 18h4v12.5h-4z" fill="url(#gold)" ${line}/><rect x="2.5" y="17" width="27" height="3.2" rx="1.4" fill="url(#gold)" ${line}/>`,

  dynamite: `${defs}<g transform="rotate(24 16 18)"><path d="M16 9q-1-4 2-6" fill="none" stroke="#ffe3bd" stroke-width="1.8" stroke-linecap="round"/>
    ${stick(6.6)}${stick(19)}${stick(12.8)}<rect x="6" y="18" width="20" height="4.6" rx="1" fill="url(#gold)" ${line}/></g>
    <circle cx="24.5" cy="4.5" r="2.8" fill="#ffc02b"/>${sparkles([24.5, 4.5, 9])}`,

  lantern: `${defs}<path d="M16 0v7" stroke="#66769f" stroke-width="1.6"/><path d="M10 12h12l1.5 14h-15z" fill="url(#bolt)" ${line}/>
    <path d="M16 15q4.5 6 2 8.5t-4.5-.5q-1-3 2.5-8z" fill="#fff"/><path d="M8 12.5 13 6h6l5 6.5z" fill="url(#steel)" ${line}/>
    <rect x="7" y="25.5" width="18" height="4" rx="1.6" fill="url(#steel)" ${line}/>`,
};

export const sprites = {
  // A pit prop; stretches vertically.
  timber: {
    w: 40, h: 32, border: [0, 8, 0, 8],
    body: `<rect width="40" height="32" fill="${INK}"/><rect x="4" width="32" height="32" fill="#96522a"/><rect x="4" width="21" height="32" fill="#b9703c"/><rect x="8" width="4" height="32" fill="#d98f4e"/>`,
  },
};
