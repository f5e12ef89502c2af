import { mix } from './core/colour';
import type { Random } from './core/random';
import type { Person } from './figure/figure';
import { pose, type ArmName, type Pose } from './figure/pose';
import { skinOf, type Palette } from './palettes';

type Stance = readonly [ArmName, ArmName];

const stances: Record<'woman' | 'man', readonly Stance[]> = {
  woman: [
    ['hip', 'rest'],
    ['skirt', 'rest'],
    ['rest', 'waist'],
    ['rest', 'ear'],
    ['skirt', 'chest'],
    ['hip', 'skirt'],
    ['waist', 'rest'],
  ],
  man: [
    ['pocket', 'rest'],
    ['rest', 'lapel'],
    ['pocket', 'lapel'],
    ['rest', 'pocket'],
    ['rest', 'rest'],
  ],
};

function stance(random: Random, build: 'woman' | 'man', choices = stances[build]): Pose {
  const [left, right] = random.pick(choices);
  const side = random.chance(0.5) ? 1 : -1;
  const ease = build === 'man' ? 0.5 : 1;
  return pose(left, right, {
    build,
    sway: side * ease * random.between(7, 15),
    tilt: side * ease * 0.05,
    headTilt: side * ease * random.between(-8, -3),
  });
}

/** Somebody to wear the clothes; the same numbers give the same person. */
export function woman(random: Random, colours: Palette, choices?: readonly Stance[]): Person {
  return {
    pose: stance(random, 'woman', choices),
    skin: skinOf(random),
    hair: {
      style: random.pick(['bun', 'bun', 'waves', 'braid'] as const),
      colour: random.pick(['#1f1614', '#2a1c18', '#33211b']),
      flowers: random.chance(0.5) ? '#fff4e4' : undefined,
    },
    face: {
      age: 'woman',
      aside: random.chance(0.3),
      turn: random.between(-0.8, 0.8),
      eyes: random.chance(0.6) ? 'lowered' : 'open',
      brow: '#2a1a17',
      bindi: random.chance(0.6) ? '#8f1f35' : undefined,
    },
    nails: colours.accent,
  };
}

export function child(random: Random, colours: Palette, boy: boolean): Person {
  const grown = woman(random, colours, [
    ['rest', 'rest'],
    ['hip', 'rest'],
    ['rest', 'waist'],
  ]);
  const { skin, hair, face } = grown;
  return {
    ...grown,
    pose: { ...grown.pose, build: 'child' },
    skin: { ...skin, lip: skin.blush },
    hair: boy
      ? { ...hair, style: 'short' }
      : { ...hair, style: random.pick(['bun', 'braid'] as const) },
    face: { ...face, age: 'child', aside: false, eyes: 'open', bindi: undefined },
    nails: skin.light,
  };
}

export function man(random: Random, choices?: readonly Stance[]): Person {
  const hair = random.pick(['#1d1513', '#261a17']);
  const skin = skinOf(random);
  return {
    pose: stance(random, 'man', choices),
    skin: { ...skin, lip: mix(skin.main, '#8a3a3a', 0.42) },
    hair: { style: 'short', colour: hair },
    face: {
      age: 'man',
      turn: random.between(-0.8, 0.8),
      eyes: random.chance(0.4) ? 'lowered' : 'open',
      brow: hair,
      beard: random.chance(0.7) ? hair : undefined,
    },
    nails: skin.light,
  };
}
