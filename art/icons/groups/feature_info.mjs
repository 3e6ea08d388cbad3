// The arrows between the steps of a feature info dialog.
const arrow = path => ({
  w: 96, h: 96, border: null,
  body: `<path d="${path}" fill="#ffc933" stroke="#1d1b3a" stroke-width="7" stroke-linejoin="round"/>`,
});

export const sprites = {
  step_arrow_down: arrow('M35 10H61V46H82L48 86L14 46H35Z'),
  step_arrow_right: arrow('M8 12Q56 10 70 44L88 38L70 86L28 60L46 53Q36 36 8 38Z'),
};
