import { defs, fade, gems, line, sparkles } from '../pieces.mjs';

const key = (metal, jewel) => `<g transform="rotate(45 16 16)">
  <path d="M13.6 11h4.800v10h5v3.800h-5v2.200h5.800v4h-5.800v.8a2.4 2.4 0 0 1-4.8 0z" fill="url(#${metal})" ${line}/>
  <circle cx="16" cy="6.5" r="8.2" fill="url(#${metal})" ${line}/><rect x="11.8" y="13.8" width="8.4" height="3" rx="1.5" fill="url(#${metal})" ${line}/>
  <circle cx="16" cy="6.5" r="3.8" fill="${jewel}" ${line}/><circle cx="14.6" cy="6.2" r="1.1" fill="#fff" opacity=".8"/>
  <path d="M10 8a6.2 6.2 0 0 1 3.5-7.100M15 18.500v11" stroke="#fff" stroke-width="1.2" stroke-linecap="round" fill="none" opacity=".75"/></g>`;

export const drawings = {
  diamond: gems([16, 15.5, 31]) + sparkles([9, 9, 8]),
  common_key: defs + key('gold', '#c96a00'),
  rare_key: `<defs>${fade('violet', '#fbeaff', '#b877ff')}</defs>${key('violet', '#ff3d8b')}`,
};
