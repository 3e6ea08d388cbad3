// Renders models with Blender for `render:` and `block:` icons.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const art = fileURLToPath(new URL('..', import.meta.url));

function blender(script, ...args) {
  const run = spawnSync('blender', ['-b', '--factory-startup', '--python-exit-code', '1', '-P', script, '--', ...args],
    { cwd: art, encoding: 'utf8', maxBuffer: Infinity });
  if (run.status !== 0) throw run.error ?? new Error(`${script} failed:\n${run.stdout}${run.stderr}`);
}

/** Path of a model's rendered image. Images are cached in out/portraits until the shipped model or the render script changes. */
export function portrait(model, front) {
  const hash = createHash('sha256')
    .update(readFileSync(join(art, `../content/models/${model}.glb`))).update(readFileSync(join(art, 'models/portraits.py')))
    .digest('hex').slice(0, 16);
  const folder = join(art, 'out/portraits', front ? `${hash}-front` : hash), path = join(folder, `${model}.png`);
  if (!existsSync(path)) {
    blender('models/build_models.py', folder, '--full', model);
    blender('models/portraits.py', folder, '256', ...front ? ['--front'] : [], join(folder, `${model}.glb`));
  }
  return path;
}
