// Pictures of the shop's packs: the larger the pack, the grander its container.
import { bolts, defs, gems, INK, line, sparkles } from '../pieces.mjs';

/**
 * Each drawing is a string of SVG elements that starts with defs, because fills such as url(#gold)
 * need their gradient in the same image. Later elements cover earlier ones, and that makes things
 * look contained: in the bag, the first three gems precede the cloth, which hides their lower
 * parts, while the gems after it lie in front. Within one call, later rows cover earlier rows too.
 * Rows are [x, y, width, degrees] in the 32 x 32 view box: the gem [16, 17.5, 18] reaches from x 7
 * to 25, and from y 17.5 - .38 * 18 = 10.66 to 17.5 + .46 * 18 = 25.78.
 */
export const drawings = {
  diamonds_few: defs + gems([21.5, 19.5, 12, 16], [13, 17.5, 17, -10]) + sparkles([9.5, 13.5, 5]),

  diamonds_handful: defs + gems([8, 21, 13, -22], [24, 21, 13, 22], [16, 17.5, 18]) + sparkles([12, 13, 5.5]),

  diamonds_pile: defs + gems([16, 8.5, 11, 4], [10, 15, 11, -20], [22, 15, 11, 20], [16, 16, 9], [5.8, 23.5, 10.5, -26], [26.2, 23.5, 10.5, 26], [16, 22.5, 15.5]) +
    sparkles([12.5, 18.5, 5], [18.5, 6, 3.6]),

  diamonds_bag: `${defs}<ellipse cx="16" cy="10" rx="9.5" ry="3" fill="#3f1a8a" ${line}/>
    ${gems([10.5, 7.5, 7.5, -24], [21.5, 7.5, 7.5, 24], [16, 6, 9.5, 3])}
    <path d="M10 14C5 17.5 3.5 22 4.5 26c1 4.5 22 4.5 23 0 1-4-.5-8.5-5.5-12z" fill="url(#cloth)" ${line}/>
    <path d="M6.2 9.500q2.3 2 4.8 1 2.5 2 5 .5 2.5 1.5 5-.5 2.5 1 4.8-1L22.5 14.500h-13z" fill="#cf9bff" ${line}/>
    <rect x="8.8" y="13.5" width="14.4" height="2.4" rx="1.2" fill="url(#gold)" ${line}/>
    <path d="M9.2 18.200q-2.4 2.6-2.4 5.6" stroke="#fff" stroke-width="1.2" stroke-linecap="round" fill="none" opacity=".55"/>
    <circle cx="16" cy="22.4" r="4.6" fill="url(#gold)" ${line}/>${gems([16, 22.6, 6], [27, 27, 8, 20], [5, 27.8, 6.5, -20])}${sparkles([13.8, 4.2, 3.6])}`,

  diamonds_chest: `${defs}<path d="M4 16 5.5 5.500Q6 2 10 2h12q4 0 4.5 3.500L28 16z" fill="url(#gold)" ${line}/>
    <path d="M6.5 16 7.7 6.200Q8 4.2 10.5 4.200h11q2.5 0 2.8 2L25.5 16z" fill="#6b3420" ${line}/>
    ${gems([12, 10, 8, -14], [20.5, 10, 8, 16], [7, 14.5, 8, -26], [25, 14.5, 8, 26], [16, 13.5, 11])}
    <path d="M3.5 17h25l-1 12h-23z" fill="url(#wood)" ${line}/><path d="M4 22h24M4.3 25.500h23.4" stroke="#7a3f20" stroke-width=".5"/>
    <path d="M3.5 17h3.800l.5 12H4.500zM28.5 17h-3.800l-.5 12h3.300z" fill="url(#gold)" ${line}/>
    <rect x="2.5" y="16.2" width="27" height="3" rx="1.2" fill="url(#gold)" ${line}/>
    <path d="M12.8 17.500h6.400v5q-3.2 3.6-6.4 0z" fill="url(#gold)" ${line}/><path d="M16 19.200a1 1 0 0 1 .5 1.900l.3 1.500h-1.600l.3-1.500a1 1 0 0 1 .5-1.900z" fill="${INK}"/>
    ${gems([4.6, 27.8, 7.5, -20], [27.2, 27.4, 8, 18], [21.5, 29, 5, -10])}${sparkles([13.4, 11, 4], [22.5, 7.8, 3])}`,

  diamonds_cart: `${defs}${gems([16, 4.8, 8.5, 5], [10, 8.5, 8.5, -20], [22, 8.5, 8.5, 22], [5.5, 13, 8.5, -28], [26.5, 13, 8.5, 28], [12, 13.5, 9, -8], [20, 12.8, 10.5, 10])}
    <path d="M3 16h26l-3 10.500H6z" fill="url(#steel)" ${line}/><rect x="1.5" y="15" width="29" height="3.2" rx="1.4" fill="url(#gold)" ${line}/>
    ${[9.5, 22.5].map(x => `<circle cx="${x}" cy="26.8" r="4" fill="#4a5480" ${line}/><circle cx="${x}" cy="26.8" r="1.9" fill="url(#gold)" ${line}/>`).join('')}
    ${[6.5, 25.5].map(x => `<circle cx="${x}" cy="20.3" r=".7" fill="#fff" opacity=".8"/>`).join('')}${gems([16, 22.2, 6.2])}${sparkles([14, 3, 3.6], [18, 10.5, 3.6])}`,

  energy_bolts: defs + bolts([7.5, 18.5, 11, -16], [24.5, 19, 11, 18], [16, 16, 18]),

  energy_crate: `${defs}${bolts([7.5, 12, 9.5, -26], [24.5, 12.5, 9.5, 24], [12.5, 10, 11, -10], [19.5, 9.8, 12, 8])}
    <path d="M4 17h24v11q0 2-2 2H6q-2 0-2-2z" fill="url(#crate)" ${line}/><rect x="2.5" y="15.2" width="27" height="3.6" rx="1.4" fill="url(#steel)" ${line}/>
    <path d="M7.5 21v6.500M24.5 21v6.5" stroke="#fff" stroke-width="1.2" stroke-linecap="round" opacity=".4"/>
    <circle cx="16" cy="24.2" r="4.5" fill="#173f9c" ${line}/>${bolts([16, 24.2, 5.4])}`,
};
