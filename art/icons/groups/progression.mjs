// The card pack of the opening animation, in the two pieces that it is sliced into.
const INK = '#1d1b3a';

/**
 * The gradient runs from left to right only, as y1 and y2 are equal. A shape refers to it as
 * url(#id), so the id passed here must match the fill: foil('top') goes with url(#top).
 */
const foil = (id) => `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="0">
  <stop offset="0" stop-color="#6d32d8"/><stop offset=".22" stop-color="#b276ff"/><stop offset=".7" stop-color="#8a4bee"/><stop offset="1" stop-color="#5622b8"/></linearGradient>`;

// The crimped edge: 12 teeth from the current point, to the right (step > 0) or to the left.
const teeth = (step, depth) => `l${step} ${depth}l${step} ${-depth}`.repeat(12);

/**
 * The band across the foil, with y as its upper edge. It runs from x 11 to 365, so its ends
 * overlap the inner rim of the foil's outline, which is 8 wide around x 8 and 368.
 */
const seam = (y) => `<path d="M11 ${y}h354v26H11z" fill="#ffc92e" stroke="${INK}" stroke-width="5"/><path d="M15 ${y + 7}h346" stroke="#fff3a6" stroke-width="5"/>`;

/**
 * The pivot (188, 360) lies 74 below the card's lower edge, on its centre line. Cards with
 * different angles therefore fan out like a hand of cards instead of turning on the spot.
 */
const card = (angle, color) => `<g transform="rotate(${angle} 188 360)">
  <rect x="118" y="96" width="140" height="190" rx="18" fill="#fff" stroke="${INK}" stroke-width="7"/><rect x="130" y="108" width="116" height="166" rx="10" fill="${color}"/></g>`;

/**
 * The path has its tips about one unit from the origin, so size is the radius. The outline scales
 * along: at size 50 it is .13 * 50 = 6.5 wide. Pass 'none' as the outline for a star without one.
 */
const star = (x, y, size, outline) => `<path transform="translate(${x} ${y}) scale(${size})" d="M0-1L.29-.4.95-.31.48.15.59.81 0 .5-.59.81-.48.15-.95-.31-.29-.4z"
  fill="#fff3a6" stroke="${outline}" stroke-width=".13" stroke-linejoin="round"/>`;

/**
 * Later shapes cover earlier ones, so the upright card comes after the two tilted ones. The 12
 * teeth of 2 * 15 each span 360, exactly from x 8 to 368; a change of step or count must keep that
 * sum, or the foil's sides no longer meet its teeth. The sizes leave room for half the outline:
 * the top piece ends at 108 + 4 = 112, its height.
 */
export const sprites = {
  card_pack_top: {
    w: 376, h: 112, border: null,
    body: `${foil('top')}<path d="M8 108V24${teeth(15, -16)}V108z" fill="url(#top)" stroke="${INK}" stroke-width="8" stroke-linejoin="round"/>${seam(40)}`,
  },
  card_pack_body: {
    w: 376, h: 448, border: null,
    body: `${foil('body')}<path d="M8 4H368V424${teeth(-15, 16)}z" fill="url(#body)" stroke="${INK}" stroke-width="8" stroke-linejoin="round"/>
      <circle cx="188" cy="196" r="158" fill="#fff" opacity=".14"/><path d="M12 250L250 8h60L12 312z" fill="#fff" opacity=".13"/>
      ${card(-19, '#3fa9f5')}${card(19, '#5fd04a')}${card(0, '#ffa51f')}${star(188, 194, 50, INK)}
      ${star(58, 62, 16, 'none')}${star(322, 70, 12, 'none')}${star(316, 334, 17, 'none')}${star(64, 338, 11, 'none')}${seam(380)}`,
  },
};
