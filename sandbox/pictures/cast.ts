/*
 * Makes up women, children and men from random picks: a stance and facing through poseOf, a skin
 * through skinOf, and hair and face from short lists and chances. Each pick comes from the Random
 * passed in, so adding, dropping or reordering one can change everything picked after it.
 */
import { mix } from './core/colour';
import type { Random } from './core/random';
import type { Person } from './figure/figure';
import { stances, type Build, type Pose, type StanceName } from './figure/pose';
import { skinOf } from './palettes';

/**
 * Repeats weigh the pick: pocket fills two of a man's five places.
 */
const usual: Record<Build, readonly StanceName[]> = {
  woman: ['poise', 'hip', 'stride', 'gather', 'glance', 'stride', 'poise'],
  man: ['pocket', 'behind', 'amble', 'button', 'pocket'],
  child: ['idle', 'poise', 'stride'],
};

function poseOf(random: Random, build: Build, choices = usual[build]): Pose {
  const stance: Omit<Pose, 'build' | 'facing'> = stances[random.pick(choices)];
  return { ...stance, build, facing: random.pick([-1, 1] as const) };
}

/** Somebody to wear the clothes; the same numbers give the same person. */
export function woman(random: Random, choices?: readonly StanceName[]): Person {
  // The pose comes first because the face reads it: a pose with away set turns the face aside
  // whatever the chance says.
  const pose = poseOf(random, 'woman', choices);
  return {
    pose,
    skin: skinOf(random),
    hair: {
      style: random.pick(['bun', 'bun', 'waves', 'braid'] as const),
      colour: random.pick(['#1f1614', '#2a1c18', '#33211b']),
      flowers: random.chance(0.4) ? '#fff4e4' : undefined,
    },
    face: {
      age: 'woman',
      aside: random.chance(0.35) || pose.away === true,
      turn: random.between(-0.8, 0.8),
      brow: '#2a1a17',
      bindi: random.chance(0.5) ? '#8f1f35' : undefined,
    },
  };
}

/**
 * A boy's hair takes one pick fewer than a girl's, which shifts what the same source gives next.
 */
export function child(random: Random, boy: boolean): Person {
  const skin = skinOf(random);
  const colour = random.pick(['#1f1614', '#2a1c18', '#33211b']);
  return {
    pose: poseOf(random, 'child'),
    skin: { ...skin, lip: skin.blush },
    hair: { style: boy ? 'short' : random.pick(['bun', 'braid'] as const), colour },
    face: { age: 'child', turn: 0.4, brow: colour },
  };
}

export function man(random: Random, choices?: readonly StanceName[]): Person {
  // Picked once for hair, brow and beard, so that they match.
  const hair = random.pick(['#1d1513', '#261a17']);
  const skin = skinOf(random);
  return {
    pose: poseOf(random, 'man', choices),
    skin: { ...skin, lip: mix(skin.main, '#8a3a3a', 0.42) },
    hair: { style: 'short', colour: hair },
    face: {
      age: 'man',
      turn: random.between(-0.8, 0.8),
      brow: hair,
      beard: random.chance(0.7) ? hair : undefined,
    },
  };
}
