import { defs, fade, line } from '../pieces.mjs';

export const drawings = {
  pickaxe: `${defs}<defs>${fade('blade', '#ffffff', '#8fb0ea')}</defs><g transform="rotate(-45 16 16)"><rect x="13.7" y="1" width="4.6" height="33" rx="2.2" fill="url(#wood)" ${line}/>
    <rect x="13.3" y="25" width="5.4" height="7" rx="1.5" fill="#f0384a" ${line}/><path d="M0 13.500Q4 3 16 3t16 10.500Q25 9 16 9T0 13.500z" fill="url(#blade)" ${line}/>
    <rect x="12.3" y="2.2" width="7.4" height="8.4" rx="1.6" fill="url(#gold)" ${line}/></g>`,
};
