// Pictures of the navigation bar and the home screen's upgrades.
import { star } from '../drawing.mjs';
import { defs, fade, gloss, INK, line, place, sparkles } from '../pieces.mjs';

const paints = defs + `<defs>${fade('stone', '#ffffff', '#aebfe6')}${fade('skin', '#ffe3bd', '#f7b57a')}${fade('wall', '#fff8e0', '#f5cf94')}</defs>`;

const sword = angle => `<g transform="rotate(${angle} 16 16)"><path d="M16-3.5 19.3 1v21h-6.600V1z" fill="#fff" ${line}/><path d="M16-3 19 1.100V22h-3z" fill="#a9c8f7"/>
  <rect x="14.2" y="23" width="3.6" height="8" fill="url(#red)" ${line}/><rect x="9.5" y="21" width="13" height="3.8" rx="1.9" fill="url(#gold)" ${line}/>
  <circle cx="16" cy="31.8" r="2.7" fill="url(#gold)" ${line}/></g>`;

const warrior = (x, y, scale, helmet) => `<g transform="translate(${x} ${y}) scale(${scale})"><path d="M-6.5 14q0-8 6.5-8t6.5 8z" fill="url(#${helmet})" ${line}/>
  <circle r="7" cy="1" fill="url(#skin)" ${line}/><path d="M-7.5 0a7.5 7.8 0 0 1 15 0z" fill="url(#${helmet})" ${line}/>
  <rect x="-8.2" y="-1.6" width="16.4" height="2.6" rx="1.3" fill="url(#gold)" ${line}/>
  <ellipse cx="-2.7" cy="3.6" rx="1" ry="1.4" fill="${INK}"/><ellipse cx="2.7" cy="3.6" rx="1" ry="1.4" fill="${INK}"/>${gloss('M-4.8-3.600q1-2 3.2-2.5')}</g>`;

const arrow = (x, y, angle, scale = 1) => `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${scale})"><rect x="-1.2" y="6" width="2.4" height="17" fill="#ffe3bd" ${line}/>
  <path d="M0 17.5 3.6 20v5.500L0 23l-3.6 2.500V20z" fill="url(#red)" ${line}/><path d="M0 0 4.6 9 0 7.5-4.6 9z" fill="url(#gold)" ${line}/></g>`;

const coinStack = (x, y, count) => Array.from({ length: count }, (_, k) => `<g transform="translate(${x} ${y - k * 3.6})">
  <path d="M-7.5 0v3.400a7.5 3.3 0 0 0 15 0V0z" fill="#f59a0f" ${line}/><ellipse rx="7.5" ry="3.3" fill="#ffe45c" ${line}/></g>`).join('');

const turret = (x, y, width, roof) => `<rect x="${x}" y="${y}" width="${width}" height="${30 - y}" fill="url(#stone)" ${line}/>
  <path d="M${x - 1.3} ${y} ${x + width / 2} ${y - roof} ${x + width + 1.3} ${y}z" fill="url(#red)" ${line}/>
  <path d="M${x + width / 2 - 1.3} ${y + 6}v-2.500a1.3 1.3 0 0 1 2.6 0v2.500z" fill="#34406e"/>`;

const stripes = [0, 1, 2, 3, 4].map(k => `<path d="M${5 + k * 4.4} 3h4.400L${7 + k * 6} 12v1.500a3 3 0 0 1-6 0V12z" fill="${k % 2 ? '#fff' : 'url(#red)'}" ${line}/>`).join('');

const arch = (x, y, width, height) => `M${x - width / 2} ${y}v${width / 2 - height}a${width / 2} ${width / 2} 0 0 1 ${width} 0V${y}z`;

/** A row of arches that narrow and rise towards the edges, as on a round wall. */
const arcade = (y, height, angles) => angles.map(angle => {
  const [sin, cos] = [Math.sin(angle * Math.PI / 180), Math.cos(angle * Math.PI / 180)];
  return `<path d="${arch(16 + 14.6 * sin, y + 2 * cos, 3 * cos, height)}" fill="url(#shade)" stroke="#fff3d0" stroke-width=".35"/>`;
}).join('');

const pennant = (x, y, cloth) => `<path d="M${x} ${y}v-6.2" stroke="${INK}" stroke-width=".5" stroke-linecap="round"/>
  <path d="M${x} ${y - 6.2}q1.4-.5 2.2.3t2.2.9q-1.2 1.2-2.3 1t-2.1.6z" fill="url(#${cloth})" stroke="${INK}" stroke-width=".3" stroke-linejoin="round"/>`;

const arena = `${paints}<defs>${fade('sand', '#ffe9ae', '#eda552')}${fade('shade', '#3a2160', '#7a3f5c')}</defs><g stroke="${INK}" stroke-width=".3" stroke-linejoin="round">
  ${pennant(8, 8, 'crate')}${pennant(15.5, 7, 'gold')}${pennant(23, 8, 'red')}
  <ellipse cx="16" cy="9.6" rx="15" ry="3.2" fill="#b9713f"/><path d="M4 11q12-5.4 24 0" fill="none" stroke="#8a4c2e" stroke-width=".6"/>
  <path d="M1 9.600q15 4.6 30 0V27q-15 5-30 0z" fill="url(#sand)"/>
  <path d="M.5 9.200q15.5 4.6 31 0v1.600q-15.5 4.6-31 0zM.5 17.400q15.5 4.6 31 0v1.300q-15.5 4.6-31 0zM.2 26.400q15.8 5 31.6 0v1.500q-15.8 5.2-31.6 0z" fill="#fff3d0"/></g>
  ${arcade(16.7, 4.2, [-63, -45, -28, 28, 45, 63])}${arcade(25.8, 5.2, [-63, -45, -28, 28, 45, 63])}
  <path d="${arch(16, 30.2, 10.4, 12.4)}" fill="url(#stone)" stroke="${INK}" stroke-width=".3"/><path d="${arch(16, 30.2, 7.8, 11)}" fill="url(#shade)" stroke="${INK}" stroke-width=".3"/>
  <path d="M13.5 20.600V30M15.2 19.600V30M16.8 19.600V30M18.5 20.600V30M12.4 22.600h7.200M12.4 25.200h7.200M12.4 27.800h7.2" stroke="#a3b8e6" stroke-width=".55" stroke-linecap="round"/>
  ${place(sword(45) + sword(-45), 16, 14.4, .3)}`;

export const drawings = {
  arena,
  swords: paints + sword(-45) + sword(45),

  stall: `${paints}<rect x="4" y="10" width="24" height="19" fill="url(#wood)" ${line}/><rect x="6.8" y="12" width="18.4" height="10" fill="#5a2f1c"/>
    <circle cx="16" cy="21" r="5" fill="url(#gold)" ${line}/><path d="${star(16, 20.6, 2.8, 1.3)}" fill="#fff"/>
    <rect x="3.5" y="23" width="25" height="7" rx="1" fill="url(#crate)" ${line}/><rect x="2" y="22" width="28" height="3" rx="1.4" fill="url(#gold)" ${line}/>${stripes}`,

  castle: `${paints}${turret(11, 10.5, 10, 9.5)}<path d="M8 30V18h3v2h3.300v-2h3.400v2H21v-2h3v12z" fill="url(#stone)" ${line}/>${turret(2, 15, 7.5, 8)}${turret(22.5, 15, 7.5, 8)}
    <path d="M12.7 30v-4.500a3.3 3.3 0 0 1 6.6 0V30z" fill="url(#wood)" ${line}/>`,

  house: `${paints}<rect x="21" y="4" width="5" height="9" fill="url(#wood)" ${line}/><rect x="20" y="2.5" width="7" height="3" rx="1" fill="url(#stone)" ${line}/>
    <path d="M5.5 14.500 16 5l10.5 9.500V30h-21z" fill="url(#wall)" ${line}/><path d="M16 1.500 31 15.200l-2.700 3.300L16 7.300 3.700 18.500 1 15.200z" fill="url(#red)" ${line}/>${gloss('M15.2 4.600 5.2 13.700')}
    <path d="M12.2 30v-7.500a3.8 3.8 0 0 1 7.6 0V30z" fill="url(#wood)" ${line}/><circle cx="17.8" cy="25.5" r=".8" fill="#ffe45c"/>
    <circle cx="16" cy="14" r="2.5" fill="url(#crate)" ${line}/>`,

  quest: `${paints}<path d="M5.500 5h21v22h-21z" fill="url(#wall)" ${line}/><rect x="2.500" y="1.500" width="27" height="6" rx="3" fill="url(#red)" ${line}/><rect x="2.500" y="24.500" width="27" height="6" rx="3" fill="url(#red)" ${line}/>
    ${gloss('M6 3.400h9')}${[11.5, 16, 20.5].map((y, k) => `<path d="M15.500 ${y}h7.500" stroke="#b9854c" stroke-width="1.800" stroke-linecap="round"/><path d="M8.500 ${y}l1.500 1.500 2.700-3.300" fill="none" stroke="${k < 2 ? '#35b93a' : '#d9b380'}" stroke-width="1.900" stroke-linecap="round" stroke-linejoin="round"/>`).join('')}`,

  boss: `${paints}${[1, -1].map(side => `<g transform="translate(16 0) scale(${side} 1)"><path d="M7 12.500Q16 10 14.500.5 11 5 4.500 5.500z" fill="url(#gold)" ${line}/></g>`).join('')}
    <path d="M16 4.500C8 4.500 4 9.500 4 15.200c0 3.600 1.700 6 4.500 7.300v6.500q0 1.500 1.500 1.500h12q1.500 0 1.500-1.500v-6.500c2.800-1.300 4.500-3.700 4.500-7.300C28 9.500 24 4.500 16 4.500z" fill="url(#silver)" ${line}/>
    ${[1, -1].map(side => `<g transform="translate(16 0) scale(${side} 1)"><path d="M2.200 16.500 9.500 13q1 6.500-3.500 6.700-3.300 0-3.800-3.200z" fill="${INK}"/><circle cx="6" cy="16.700" r="1.300" fill="#ff5a5a"/></g>`).join('')}
    <path d="M16 20.500l1.700 3h-3.400z" fill="${INK}"/><path d="M12.500 26.500v4M16 26.500v4M19.500 26.500v4" stroke="${INK}" stroke-width="1"/>
    <path d="M17 4.800l-2 2.700 2.500 1.500-1.500 3" fill="none" stroke="${INK}" stroke-width="1.100" stroke-linejoin="round" stroke-linecap="round"/>${gloss('M7.500 12.500q1.500-4 5-5.300')}`,

  trophy: `${paints}<path d="M8 6.500H3q-.5 9 8 10.500M24 6.500h5q.5 9-8 10.5" fill="none" stroke="${INK}" stroke-width="3.6" stroke-linejoin="round"/>
    <path d="M8 6.500H3q-.5 9 8 10.500M24 6.500h5q.5 9-8 10.5" fill="none" stroke="#ffc02b" stroke-width="2.5" stroke-linejoin="round"/>
    <path d="M14 18h4q0 4.5 3 6.500H11q3-2 3-6.500z" fill="#f5a00f" ${line}/><path d="M7 3.500h18Q25.5 19 16 20 6.5 19 7 3.500z" fill="url(#gold)" ${line}/>
    <rect x="5.8" y="1.5" width="20.4" height="3.2" rx="1.6" fill="#fff08a" ${line}/><path d="${star(16, 11.5, 4.8, 2.3)}" fill="#fff"/>${gloss('M9.3 7q0 5 2 8')}
    <rect x="8" y="24" width="16" height="6.5" rx="1.5" fill="url(#cloth)" ${line}/><rect x="12" y="26" width="8" height="2.5" rx="1" fill="#ffe45c"/>`,

  crowd: paints + warrior(7.3, 9.5, .85, 'red') + warrior(24.7, 9.5, .85, 'lime') + warrior(16, 16, 1.05, 'crate'),

  evolve: `${paints}<path d="M21 1 31 12h-5.500v15h-9V12H11z" fill="url(#gold)" ${line}/>${gloss('M20.7 4 15.5 10')}${warrior(10.5, 16, 1.05, 'cloth')}${sparkles([5, 4.5, 7])}`,

  volley: paints + arrow(19, 1.5, 45, .92) + arrow(30.5, 13, 45, .92) + arrow(29.5, 2.5, 45, 1.3),

  target: `${paints}${[[14, 'url(#red)'], [10.3, '#fff'], [6.8, 'url(#red)'], [3.2, '#ffe45c']].map(([r, fill]) => `<circle cx="15" cy="17" r="${r}" fill="${fill}" ${line}/>`).join('')}
    ${gloss('M3.5 13a12.2 12.2 0 0 1 7-7.4')}<g transform="translate(15 17) rotate(225) scale(.8)"><rect x="-1.3" width="2.6" height="21" rx="1.3" fill="url(#wood)" ${line}/>
    <path d="M0 13 4.4 16v7L0 20l-4.4 3v-7z" fill="url(#crate)" ${line}/></g>`,

  coins: `${paints}${coinStack(22.5, 20, 5)}${coinStack(9, 20, 3)}<circle cx="16" cy="22.5" r="8.2" fill="url(#gold)" ${line}/><circle cx="16" cy="22.5" r="5.9" fill="#f9ab14"/>
    <path d="${star(16, 22.7, 4.7, 2.3)}" fill="#fff6c2"/>${sparkles([6, 5, 7])}`,

  medal: `${paints}<path d="M5 1.5h9l6 12h-9z" fill="url(#crate)" ${line}/><path d="M27 1.5h-9l-6 12h9z" fill="url(#red)" ${line}/>
    <circle cx="16" cy="20.5" r="10.5" fill="url(#gold)" ${line}/><circle cx="16" cy="20.5" r="7.8" fill="#f59a0f"/>
    <path d="${star(16, 20.9, 6.4, 3.1)}" fill="#fff8cf"/>${gloss('M7.6 17a9 9 0 0 1 4.4-4.7')}`,

  flask: `${paints}<path d="M12.5 4h7v8l8.5 14q2 4.5-3 4.5H7q-5 0-3-4.5l8.5-14z" fill="#dff3ff" ${line}/>
    <path d="M9 18q3.5-2 7 0t7 0l5 8q2 4.5-3 4.5H7q-5 0-3-4.5z" fill="url(#lime)" ${line}/><rect x="10.5" y="1.5" width="11" height="4" rx="2" fill="url(#wood)" ${line}/>
    <g fill="#fff" opacity=".8"><circle cx="19" cy="24.5" r="2.2"/><circle cx="14" cy="22" r="1.2"/></g><circle cx="16.5" cy="13" r="1.4" fill="#6fd84a"/>${gloss('M9.8 21 7 26.5')}`,

  no_ads: `${paints}<circle cx="16" cy="16" r="14.5" fill="url(#red)" ${line}/><circle cx="16" cy="16" r="11" fill="#fff" ${line}/>
    <path d="M8 20.500l3.3-9 3.3 9M9.3 18h4M18 11.500v9h1.500a4.5 4.5 0 0 0 0-9z" fill="none" stroke="#34406e" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M24.5 7.500l-17 17" stroke="#f0384a" stroke-width="2.4"/>${gloss('M4.2 11.500a12.7 12.7 0 0 1 7-7.2')}`,
};
