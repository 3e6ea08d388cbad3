import { defs, gloss, INK, line } from '../pieces.mjs';

const waves = d => `<path d="${d}" fill="none" stroke="#ffc02b" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`;

const gearOutline = 'M' + Array.from({ length: 32 }, (_, k) => {
  const radius = k % 4 < 2 ? 14.3 : 10.6, angle = (Math.floor(k / 4) * 45 + [-8, 8, 14, 31][k % 4]) * Math.PI / 180;
  return `${(16 + radius * Math.sin(angle)).toFixed(2)} ${(16 - radius * Math.cos(angle)).toFixed(2)}`;
}).join('L') + 'z';

export const drawings = {
  gear: `${defs}<path d="${gearOutline}" fill="url(#silver)" stroke="url(#silver)" stroke-width="1.6" stroke-linejoin="round"/><circle cx="16" cy="16" r="5.4" fill="url(#crate)" ${line}/>`,

  speaker: `${defs}<path d="M2 11.500h6L17 4v24l-9-7.500H2z" fill="url(#crate)" stroke="url(#crate)" stroke-width="2" stroke-linejoin="round"/>${waves('M22 11.500q3.5 4.5 0 9M26 6.500q7.5 9.5 0 19')}`,

  vibration: `${defs}<rect x="8.5" y="2.5" width="15" height="27" rx="3.5" fill="url(#crate)"/><rect x="10.8" y="6" width="10.4" height="18" rx="1.2" fill="#fff"/>
    ${waves('M4 9 1.5 13.5 4 18 1.5 22.500M28 9l2.5 4.500L28 18l2.5 4.5')}`,

  crown: `${defs}<path d="M5.5 25 2.5 10l7.5 6 6-10.5L22 16l7.5-6-3 15z" fill="url(#gold)" ${line}/><rect x="4.5" y="23.5" width="23" height="5" rx="2" fill="url(#gold)" ${line}/>
    ${[[2.8, 9.5], [16, 5], [29.2, 9.5]].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="2.4" fill="#fff08a" ${line}/>`).join('')}
    <path d="M16 14l3 4-3 4-3-4z" fill="url(#red)" ${line}/>${gloss('M8 25.3h9M5.8 15.5l1.2 5.5')}`,

  lock: `${defs}<path d="M9.8 15V9.500a6.2 6.2 0 0 1 12.4 0V15" fill="none" stroke="url(#silver)" stroke-width="4.2"/>
    <rect x="4" y="13" width="24" height="17.5" rx="4.5" fill="#d97f00" ${line}/><rect x="4.3" y="13.3" width="23.4" height="14.7" rx="4.2" fill="url(#gold)"/>
    <path d="M8 15.500h16" stroke="#fff" stroke-width="1.3" stroke-linecap="round" opacity=".75"/><path d="M16 18a2.5 2.5 0 0 1 1.2 4.700l.6 3.300h-3.600l.6-3.300A2.5 2.5 0 0 1 16 18z" fill="${INK}"/>`,
};
