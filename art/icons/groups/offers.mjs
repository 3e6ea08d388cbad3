// The energy jar in four fillings, the battery of the energy cap, and the chain.
const line = 'stroke="#1d1b3a" stroke-width=".6" stroke-linejoin="round"';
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

export const drawings = {
  ...Object.fromEntries([32, 25, 18, 9].map((surface, i) => [`jar_${i}`, jar(surface)])),
  battery: `${defs}<rect x="12" y="1.5" width="8" height="4" rx="1.2" fill="#c9d6f2" ${line}/><rect x="7" y="4.5" width="18" height="26" rx="3.5" fill="#3c4a86" ${line}/>
    <rect x="9" y="6.5" width="14" height="6.5" rx="1.5" fill="#8cf05a"/><rect x="9" y="14" width="14" height="14.5" rx="1.5" fill="url(#juice)"/>
    <path d="M16 7.8v4M14 9.8h4" stroke="#fff" stroke-width="1.3" stroke-linecap="round"/>${bolt(16, 21.2, 8)}`,
  links: link(10.5, 20.6, '#ffb62e') + link(21.5, 11.4, '#ffe45c') + '<path d="M13 18.5 19 13.5" stroke="#1d1b3a" stroke-width="4" stroke-linecap="round"/><path d="M13 18.5 19 13.5" stroke="#dfe9ff" stroke-width="2.8" stroke-linecap="round"/>',
};
