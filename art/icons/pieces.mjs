// Gradients, outlines and small objects that the hand-drawn icons are composed of, in a 32 x 32 view box.
export const INK = '#1d1b3a';
/**
 * Attributes to insert into a tag, not an element. The width .55 is repeated in scatter, so change
 * both together to keep all outlines equally thick.
 */
export const line = `stroke="${INK}" stroke-width=".55" stroke-linejoin="round"`;
/**
 * x2="0" makes the gradient vertical; by default it would run horizontally as well. It stretches
 * over the bounding box of the shape it fills, so small and large shapes both get the full range
 * of colours.
 */
export const fade = (id, top, bottom) => `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
/**
 * Built once when the module loads, so fade must be defined above it.
 */
export const defs = `<defs>${fade('gold', '#fff08a', '#f5a00f')}${fade('wood', '#d98f4e', '#96522a')}${fade('cloth', '#c583ff', '#6f2bd9')}
  ${fade('steel', '#c9d6f2', '#66769f')}${fade('bolt', '#fff58a', '#ffa412')}${fade('crate', '#5ec2ff', '#1c62d6')}
  ${fade('red', '#ff8a7a', '#e5283f')}${fade('lime', '#d2ff7a', '#35b93a')}${fade('violet', '#fbeaff', '#b877ff')}${fade('silver', '#ffffff', '#a3b8e6')}</defs>`;

/** Places a drawing that is one unit wide around the origin. Rows are [x, y, width, degrees]. */
export const scatter = (draw, ...rows) => rows.map(([x, y, size, angle = 0]) =>
  `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size})">${draw(.55 / size)}</g>`).join('');

/**
 * The first path is a base under the facets, so that no background shows through the hairlines
 * between them. The outline comes last to cover the facets' edges. Its stroke is .55 / width,
 * which scaling turns back into .55: at width 11 it is .05 * 11.
 */
export const gems = (...rows) => scatter(stroke => `
  <path d="M-.29-.38H.29L.5-.1 0 .46-.5-.1z" fill="#2a9bf2"/>
  <path d="M-.29-.38-.5-.1H-.2z" fill="#7fe0ff"/><path d="M-.29-.38H0L-.2-.1z" fill="#c8f5ff"/><path d="M0-.38-.2-.1H.2z" fill="#8fe6ff"/>
  <path d="M0-.38H.29L.2-.1z" fill="#5fd0ff"/><path d="M.29-.38.5-.1H.2z" fill="#35b2f7"/>
  <path d="M-.5-.1H-.2L0 .46z" fill="#2f9cf5"/><path d="M-.2-.1H.2L0 .46z" fill="#5cc4ff"/><path d="M.2-.1H.5L0 .46z" fill="#1a6fdb"/>
  <path d="M-.15-.05H-.07L-.03.22z" fill="#fff" opacity=".6"/>
  <path d="M-.29-.38H.29L.5-.1 0 .46-.5-.1z" fill="none" stroke="${INK}" stroke-width="${stroke}" stroke-linejoin="round"/>`, ...rows);

/**
 * A bolt is one unit wide but 1.44 high, so width 11 makes it almost 16 high. It needs defs in the
 * same drawing for its gradient. Unlike the outline, the white streak grows with the size.
 */
export const bolts = (...rows) => scatter(stroke => `
  <path d="M.1-.72-.5.12H-.1L-.22.72.5-.2H.08L.3-.72z" fill="url(#bolt)" stroke="${INK}" stroke-width="${stroke}" stroke-linejoin="round"/>
  <path d="M.13-.6-.3.01" stroke="#fff" stroke-width=".07" stroke-linecap="round"/>`, ...rows);

/**
 * Drawn upright and then turned by 45 degrees around the centre of the view box. Upright, the bow
 * would stick out at the top (6.5 - 8.2 = -1.7); turned, its centre is near (22.7, 9.3) and it
 * fits. Metal is the id of a gradient in defs, whereas jewel is inserted as a complete fill value,
 * such as a colour.
 */
export const key = (metal, jewel) => `<g transform="rotate(45 16 16)">
  <path d="M13.6 11h4.8v10h5v3.8h-5v2.2h5.8v4h-5.8v.8a2.4 2.4 0 0 1-4.8 0z" fill="url(#${metal})" ${line}/>
  <circle cx="16" cy="6.5" r="8.2" fill="url(#${metal})" ${line}/><rect x="11.8" y="13.8" width="8.4" height="3" rx="1.5" fill="url(#${metal})" ${line}/>
  <circle cx="16" cy="6.5" r="3.8" fill="${jewel}" ${line}/><circle cx="14.6" cy="6.2" r="1.1" fill="#fff" opacity=".8"/>
  <path d="M10 8a6.2 6.2 0 0 1 3.5-7.1M15 18.5v11" stroke="#fff" stroke-width="1.2" stroke-linecap="round" fill="none" opacity=".75"/></g>`;

/**
 * Takes the path data of an open line in view box units; fill="none" keeps its curve from being
 * filled in.
 */
export const gloss = d => `<path d="${d}" stroke="#fff" stroke-width="1.2" stroke-linecap="round" fill="none" opacity=".75"/>`;

/** Places a whole 32 x 32 drawing by its centre. */
export const place = (drawing, x, y, scale, angle = 0) => `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${scale}) translate(-16 -16)">${drawing}</g>`;

/**
 * Has no outline, so it ignores the stroke width that scatter offers.
 */
export const sparkles = (...rows) => scatter(() => '<path d="M0-.5Q.08-.08.5 0 .08.08 0 .5-.08.08-.5 0-.08-.08 0-.5z" fill="#fff"/>', ...rows);
