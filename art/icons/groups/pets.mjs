/*
 * Composes a paw from four gold toes and one pad, with the gradients and outline that the icons
 * share.
 */
import { defs, line } from '../pieces.mjs';

/**
 * Each toe turns around its own centre, so the angle changes its lean but not its place.
 */
const toe = ([x, y, angle]) => `<ellipse cx="${x}" cy="${y}" rx="3.6" ry="4.8" transform="rotate(${angle} ${x} ${y})" fill="url(#gold)" ${line}/>`;

export const drawings = {
  paw: `${defs}${[[4.6, 14.5, -28], [11.6, 7, -10], [20.4, 7, 10], [27.4, 14.5, 28]].map(toe).join('')}
    <path d="M16 14.5c5 0 5.5 4 8.5 7.5s1 8-3 8c-2.5 0-3.5-1.2-5.5-1.2S13 30 10.5 30c-4 0-6-4.5-3-8s3.5-7.5 8.5-7.5z" fill="url(#gold)" ${line}/>`,
};
