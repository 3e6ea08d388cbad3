import { star } from '../drawing.mjs';
import { defs, gloss, INK, line } from '../pieces.mjs';

const waves = d => `<path d="${d}" fill="none" stroke="#ffc02b" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`;

const gearOutline = 'M' + Array.from({ length: 32 }, (_, k) => {
  const radius = k % 4 < 2 ? 14.3 : 10.6, angle = (Math.floor(k / 4) * 45 + [-8, 8, 14, 31][k % 4]) * Math.PI / 180;
  return `${(16 + radius * Math.sin(angle)).toFixed(2)} ${(16 - radius * Math.cos(angle)).toFixed(2)}`;
}).join('L') + 'z';

const padlock = shackle => `${defs}<path d="${shackle}" fill="none" stroke="url(#silver)" stroke-width="4.2"/>
  <rect x="4" y="13" width="24" height="17.5" rx="4.5" fill="#d97f00" ${line}/><rect x="4.3" y="13.3" width="23.4" height="14.7" rx="4.2" fill="url(#gold)"/>
  ${gloss('M8 15.5h16')}<path d="M16 18a2.5 2.5 0 0 1 1.2 4.7l.6 3.3h-3.6l.6-3.3A2.5 2.5 0 0 1 16 18z" fill="${INK}"/>`;

export const drawings = {
  gear: `${defs}<path d="${gearOutline}" fill="url(#silver)" stroke="url(#silver)" stroke-width="1.6" stroke-linejoin="round"/><circle cx="16" cy="16" r="5.4" fill="url(#crate)" ${line}/>`,

  speaker: `${defs}<path d="M2 11.500h6L17 4v24l-9-7.500H2z" fill="url(#crate)" stroke="url(#crate)" stroke-width="2" stroke-linejoin="round"/>${waves('M22 11.500q3.5 4.5 0 9M26 6.500q7.5 9.5 0 19')}`,

  vibration: `${defs}<rect x="8.5" y="2.5" width="15" height="27" rx="3.5" fill="url(#crate)"/><rect x="10.8" y="6" width="10.4" height="18" rx="1.2" fill="#fff"/>
    ${waves('M4 9 1.5 13.5 4 18 1.5 22.500M28 9l2.5 4.500L28 18l2.5 4.5')}`,

  gold_star: `${defs}<path d="${star(16, 17.4, 15, 7.8)}" fill="url(#gold)" stroke="url(#gold)" stroke-width="1.6" stroke-linejoin="round"/>
    <path d="${star(16, 17.2, 8.4, 4.3)}" fill="#fff8cf" opacity=".85"/>`,

  pencil: `${defs}<g transform="rotate(45 16 16)"><path d="M11.5 24h9L16 33z" fill="#ffe3bd" ${line}/><path d="M14.3 29.6h3.4L16 33z" fill="${INK}"/>
    <rect x="11.5" y="4" width="9" height="20" fill="url(#gold)" ${line}/><path d="M11.5 5V1.5q0-2.5 2.5-2.5h4q2.5 0 2.5 2.5V5z" fill="url(#red)" ${line}/>${gloss('M14 7.5v14')}</g>`,

  sheets: `${defs}<rect x="10" y="2" width="18" height="22" rx="3" fill="url(#crate)" ${line}/><rect x="4" y="8" width="18" height="22" rx="3" fill="url(#silver)" ${line}/>
    <path d="M8.5 14.5h9M8.5 19h9M8.5 23.5h5" stroke="#34406e" stroke-width="1.8" stroke-linecap="round"/>`,

  card_back: `${defs}<g transform="rotate(-7 16 16)"><rect x="6" y="2.5" width="20" height="27" rx="3" fill="#5b83cf"/><rect x="7.6" y="4.1" width="16.8" height="23.8" rx="1.9" fill="#3a60ad"/>
    <path d="M16 6.5 23 16l-7 9.5L9 16z" fill="#4a74c4"/><path d="M12.6 13a3.4 3.4 0 1 1 5 3q-1.6.8-1.6 2.4" fill="none" stroke="#cfe6ff" stroke-width="2.5" stroke-linecap="round"/>
    <circle cx="16" cy="22.5" r="1.5" fill="#cfe6ff"/></g>`,

  crown: `${defs}<path d="M5.5 25 2.5 10l7.5 6 6-10.5L22 16l7.5-6-3 15z" fill="url(#gold)" ${line}/><rect x="4.5" y="23.5" width="23" height="5" rx="2" fill="url(#gold)" ${line}/>
    ${[[2.8, 9.5], [16, 5], [29.2, 9.5]].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="2.4" fill="#fff08a" ${line}/>`).join('')}
    <path d="M16 14l3 4-3 4-3-4z" fill="url(#red)" ${line}/>${gloss('M8 25.3h9M5.8 15.5l1.2 5.5')}`,

  lock: padlock('M9.8 15V9.5a6.2 6.2 0 0 1 12.4 0V15'),
  unlock: padlock('M9.8 15V8.5a6.2 6.2 0 0 1 12.3-1'),
};
