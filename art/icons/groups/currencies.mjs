import { defs, gems, key, sparkles } from '../pieces.mjs';

export const drawings = {
  diamond: gems([16, 15.5, 31]) + sparkles([9, 9, 8]),
  common_key: defs + key('gold', '#c96a00'),
  rare_key: defs + key('violet', '#ff3d8b'),
};
