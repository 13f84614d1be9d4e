// The guns of ships and enemies. "Prefab" is a pattern, whose own numbers are in "param".

export const names = {
  Prefab: "template Prefabs/Shot/*",
  bulletName: "template Prefabs/Bullet/*",
  SEffectName: "template Prefabs/Effect/SEffect/*",
  ShotSounds: "MyAudioInfo",
};

// The share of each gun in the firepower of a ship with one, two or three guns.
const shares = [[1], [0.7, 0.3], [0.6, 0.25, 0.15]];

// "ways" says for each weapon level how many bullets the gun fires at once. At full power, the gun with "full" fires other bullets.
const shipGuns = {
  kestrel: [
    { every: 0.065, speed: 240, bullet: "Bolt", sound: 2009, ways: [2, 3, 4, 3, 4, 5, 5, 5, 6, 6, 9], pattern: ways => lines(ways, 3.8), full: true },
    { every: 0.16, speed: 230, bullet: "Needle", ways: [0, 0, 0, 2, 2, 2, 2, 4, 4, 4, 6], pattern: ways => fan(ways, 15) },
    { every: 0.8, speed: 130, bullet: "Dart", ways: [0, 0, 0, 0, 0, 0, 2, 2, 2, 4, 6], pattern: ways => homing(ways, 260) },
  ],
  lamplighter: [
    { every: 0.09, speed: 220, bullet: "Spark", sound: 2010, ways: [3, 4, 5, 5, 6, 7, 7, 8, 9, 9, 13], pattern: ways => fan(ways, 5), full: true },
    { every: 0.08, speed: 250, bullet: "Bolt", ways: [0, 0, 0, 2, 2, 2, 2, 3, 3, 3, 5], pattern: ways => lines(ways, 5) },
    { every: 1.1, speed: 90, bullet: "Orb", ways: [0, 0, 0, 0, 0, 0, 1, 1, 1, 2, 3], pattern: ways => homing(ways, 160), hits: 4 },
  ],
  thistle: [
    { every: 0.24, speed: 170, bullet: "Dart", sound: 2011, ways: [2, 3, 4, 4, 5, 6, 6, 7, 8, 8, 8], pattern: ways => homing(ways, 340) },
    { every: 0.1, speed: 260, bullet: "Needle", ways: [0, 0, 0, 2, 2, 2, 3, 3, 3, 4, 8], pattern: ways => lines(ways, 5), full: true },
    { every: 0.5, speed: 190, bullet: "Spark", ways: [0, 0, 0, 0, 0, 0, 4, 4, 4, 6, 10], pattern: ways => fan(ways, 22) },
  ],
  anvil: [
    { every: 0.15, speed: 230, bullet: "Slug", sound: 2012, ways: [2, 3, 4, 2, 3, 3, 3, 4, 4, 4, 6], pattern: ways => lines(ways, 6.5), hits: 3 },
    { every: 0.09, speed: 240, bullet: "Bolt", ways: [0, 0, 0, 2, 2, 4, 4, 4, 6, 6, 8], pattern: ways => lines(ways, 6), full: true },
    { every: 1.4, speed: 110, bullet: "Orb", ways: [0, 0, 0, 0, 0, 0, 2, 2, 2, 4, 6], pattern: ways => fan(ways, 30), hits: 6 },
  ],
};

// These bullets look different with each form of the ship; their damage stays the same.
const growing = ["Bolt", "Spark", "Dart", "Slug"];
/**
 * The check for full power comes first: at level 11, kestrel's first gun fires "Nova", while its
 * second gun keeps "Needle", which isn't in the list above. Otherwise a "Bolt" at form 2 becomes
 * "Bolt2", and form 1 keeps the plain name. The result has to be a template in Prefabs/Bullet, so
 * a new entry in the list needs one for each form above 1.
 */
const bulletAt = (level, { bullet, full }) => level > 10 && full ? "Nova" : formAt(level) > 1 && growing.includes(bullet) ? `${bullet}${formAt(level)}` : bullet;

/**
 * A gun's place in its ship's list decides from which level it fires, its share of the firepower
 * and its id, so swapping two guns changes more than their order. gunsAt has to leave out a gun as
 * long as its "ways" are 0, because the attack is divided by them and would become infinite.
 * Second guns have 0 up to level 3, third guns up to level 6.
 */
const gunRows = Object.entries(shipGuns).flatMap(([who, guns]) => weaponLevels.flatMap(level => guns.slice(0, gunsAt(level)).map((gun, i) => {
  // Levels count from 1 and the list from 0, so level 11 reads the last of eleven entries. Up to
  // level 10 the attack is divided by the ways. At level 11, kestrel's first gun fires 9 bullets
  // after 6 at level 10, so the divisor is (9 + 6) / 2 = 7.5, and all nine together deal 1.2 times
  // the gun's share.
  const ways = gun.ways[level - 1];
  // Guns without "hits" get 1, which leaves their attack as it is. The number goes both into the
  // divisor and into bulletTriggerTime, so the two change together: lamplighter's orb with 4 hits
  // has its attack halved.
  const hits = gun.hits ?? 1;
  // A bullet that can go through several enemies seldom meets them all, so its attack is only divided by the root of "hits". Of the bullets that full power adds at the sides, only half share the gun's attack, so that those in the middle stay strong.
  const attackRate = firepower(level) * shares[gunsAt(level) - 1][i] * gun.every / ((ways + Math.min(ways, gun.ways[9])) / 2) / hits ** 0.5;
  // bulletTriggerTime is text, as in the other rows here. Only first guns have a "sound", so the
  // others get 0. The muzzle light also belongs to the first gun alone; for the others, spreading
  // false adds no field.
  return weapon(gunOf(who, level, i), `${who} ${level}`, gun.every, gun.speed, attackRate, gun.pattern(ways),
    { bulletName: bulletAt(level, gun), bulletTriggerTime: `${hits}`, releaseTime: 3, ShotSounds: gun.sound ?? 0, AwakeDelay: 0, ...(i === 0 && light("Muzzle")) });
})));

// The firepower of wingmen with low, middle and high stars, as a part of that of a ship at its first weapon level. It is low, because wingmen only help the ship.
const wingmanFire = [0.12, 0.16, 0.25];
/**
 * "ways" has one entry for each of the three grades, and 0 means that the gun isn't there yet. All
 * second guns start at grade 2, which has to agree with "mounts" in WingmanStarPro: one place at
 * grade 1, two at grades 2 and 3. Otherwise a mount would point to a weapon that has no row.
 */
const wingmanGuns = {
  bobbin: [{ every: 0.3, speed: 220, bullet: "Bolt", ways: [1, 2, 3], pattern: ways => lines(ways, 3) }, { every: 0.6, speed: 200, bullet: "Needle", ways: [0, 2, 4], pattern: ways => fan(ways, 12) }],
  glim: [{ every: 0.8, speed: 90, bullet: "Orb", ways: [1, 1, 2], pattern: ways => homing(ways, 140) }, { every: 0.9, speed: 150, bullet: "Spark", ways: [0, 3, 5], pattern: ways => fan(ways, 14) }],
  sprat: [{ every: 0.22, speed: 260, bullet: "Needle", ways: [1, 1, 2], pattern: ways => lines(ways, 3) }, { every: 0.7, speed: 150, bullet: "Dart", ways: [0, 1, 2], pattern: ways => homing(ways, 300) }],
  oldBell: [{ every: 1.1, speed: 130, bullet: "Slug", ways: [1, 1, 2], pattern: ways => lines(ways, 5) }, { every: 1.8, speed: 110, bullet: "Spark", ways: [0, 8, 12], pattern: ways => ring(ways) }],
};
/**
 * Rows for grades are enough, since all stars of a grade share their guns: stars 1 and 2 have
 * grade 1, stars 3 to 7 grade 2, and higher ones grade 3.
 */
const wingmanRows = Object.entries(wingmanGuns).flatMap(([who, guns]) => skillGrades.flatMap(grade => {
  // Guns with 0 ways have to go before the fire is shared out. They would count in firing.length
  // and take fire from the others, and their own attack would be divided by 0.
  const firing = guns.filter(gun => gun.ways[grade - 1] > 0);
  // Here i counts only the guns that fire. WingmanStarPro numbers its mounts from 0 as well and
  // passes that number to wingmanGun, so the ids meet.
  return firing.map((gun, i) => {
    // Grades count from 1 and the list from 0; after the filter, the result is at least 1.
    const ways = gun.ways[grade - 1];
    // The guns of a wingman share its fire equally. At grade 2, bobbin has 0.16, so 0.08 for each
    // of its two guns: a bullet of the first gets 0.08 * 0.3 / 2 = 0.012, one of the second 0.08 *
    // 0.6 / 2 = 0.024. Because of the factor "every", a slower gun has stronger bullets and the
    // same fire per second.
    return weapon(wingmanGun(who, grade, i), `${who} ${grade}`, gun.every, gun.speed, wingmanFire[grade - 1] / firing.length * gun.every / ways, gun.pattern(ways),
      { bulletName: gun.bullet, releaseTime: 3 });
  });
}));

// A salvo clears a screen of small enemies, and hurts a boss as much as eight seconds of fire.
const once = { Loop: false, AutoShot: false, AwakeDelay: 0, releaseTime: 3 };
/**
 * The ids take 20 in place of a weapon level, beyond the eleven levels that "ways" covers, to keep
 * them apart from those of the guns. The attack is written by hand and doesn't follow firepower or
 * shares, so a change there has to be carried over to these rows.
 */
const salvos = [
  weapon(gunOf("kestrel", 20, 0), "kestrel's salvo", 0.1, 260, 0.08, lines(24, 4.5, 10, 0.07), { ...once, bulletName: "Bolt", bulletTriggerTime: "2", ShotSounds: 3014 }),
  weapon(gunOf("lamplighter", 20, 0), "lamplighter's salvo", 0.1, 130, 0.12, ring(36, 6, 0.12), { ...once, bulletName: "Spark", bulletTriggerTime: "4", ShotSounds: 3001 }),
  weapon(gunOf("thistle", 20, 0), "thistle's salvo", 0.1, 180, 0.3, homing(36, 400), { ...once, bulletName: "Dart", bulletTriggerTime: "2", ShotSounds: 3012 }),
  weapon(gunOf("anvil", 20, 0), "anvil's salvo", 0.1, 120, 0.4, fan(9, 10, 4, 0.16), { ...once, bulletName: "Slug", bulletTriggerTime: "10", ShotSounds: 3011 }),
];

// Every pattern and every kind of bullet once, to be tried with "--weapon". Those of ships have numbers from 700,000 on, those of enemies from 800,000.
const own = (number, remark, every, pattern, more) =>
  weapon(700000 + number, remark, every, 180, 0.05, pattern, { bulletName: "Bolt", AwakeDelay: 0.3, releaseTime: 3, ...more });
/**
 * Fields in "more" come last and win over the defaults, as when the swell sets AwakeDelay to 2.5
 * in place of 1.8. Angel 180 points straight down.
 */
const hostileTrial = (number, remark, every, pattern, more) =>
  weapon(800000 + number, remark, every, 44, 1, pattern, { bulletName: "EnemyOrb", Angel: 180, AwakeDelay: 1.8, ...more });

/**
 * Numbers only have to be unique among the trials of ships and among those of enemies. A laser and
 * its warning are two rows that need the same interval and the same first direction: the laser of
 * trial 51 starts at 165, so trial 52 has Angel 165. With different intervals, the line would
 * drift away from its laser after the first shot.
 */
const trials = [
  own(1, "stream", 0.8, pattern("Stream", 8, 0.05)),
  own(2, "missiles", 1.2, pattern("Missiles", 6, 0.1, 3, 8, 0), { bulletName: "Missile", Speed: "110", accTurn: 240, bulletTriggerTime: "3", bulletParam: [60] }),
  own(3, "late missiles", 1.2, pattern("Missiles", 6, 0.1, 3, 8, 0), { bulletName: "LateMissile", Speed: "110", accTurn: 300, bulletParam: [60, 0.4, 150] }),
  own(4, "on the enemies", 1, pattern("Strike", 3, 3, 0), { bulletName: "Sticker", bulletParam: [0, 0.2], bulletTriggerTime: "3", releaseTime: 1 }),
  own(5, "skippers", 0.6, fan(3, 12), { bulletName: "Skipper", bulletTriggerTime: "5", bulletParam: [100] }),
  own(6, "mines", 1.4, fan(3, 30), { bulletName: "Mine", Speed: "60", bulletTriggerTime: "4", bulletParam: [16, 0, 0, 0.5, 1] }),
  own(7, "shockwave", 2, pattern("Stream", 1, 0), { bulletName: "Shockwave", Speed: "20", bulletTriggerTime: "99", bulletParam: [1, 40, 40, 2] }),
  own(8, "clouds", 2, fan(3, 30), { bulletName: "Cloud", Speed: "120", accSpeed: 90, MinSpeed: 0.01, bulletParam: [12, 0.2] }),
  own(9, "hedges", 2, pattern("Stream", 1, 0), { bulletName: "Hedge", Speed: "120", accSpeed: 90, MinSpeed: 0.01, bulletParam: [0.2, 40, 8] }),
  own(10, "beam", 3, sweeps("OwnBeam", 12, 0.4, 2.2, 0, 0)),
  own(11, "piercing beam", 3, sweeps("OwnPiercingBeam", 12, 0.4, 2.2, -15, 15)),
  own(12, "beam that walls throw back", 3, { ...pattern("Mirrored", 1, 0.2, 0, 4, 4, 4, 0.4, 2.2, 30, 60), bulletName: "", ShotSounds: 2006 }),
  own(13, "whip", 1, { ...pattern("Whip", 1, 0.1, 0.2, 0.4, 0, 0, 0), bulletName: "", ShotSounds: 2006, Loop: false }),
  own(14, "blade", 0.9, { ...pattern("Blade", 1, 14, 40, 0.1, 60, -60, 2), bulletName: "", ShotSounds: 2010 }),

  hostileTrial(1, "ring", 2, pattern("Ring")),
  hostileTrial(2, "open ring", 2, pattern("OpenRing")),
  hostileTrial(3, "overtaking fans", 3, pattern("Overtake")),
  hostileTrial(4, "overtaking fans, aimed", 3, pattern("AimedOvertake")),
  hostileTrial(5, "scatter", 2.5, pattern("Scatter")),
  hostileTrial(6, "wander", 4, pattern("Wander")),
  hostileTrial(7, "waves", 3, pattern("Waves")),
  hostileTrial(8, "wheel", 4, pattern("Wheel")),
  hostileTrial(9, "echelon", 2.5, pattern("Echelon")),
  hostileTrial(10, "swing", 4, pattern("Swing")),
  hostileTrial(11, "picture", 4, pattern("Picture")),
  hostileTrial(12, "stamp", 4, pattern("Stamp")),
  hostileTrial(13, "picture, aimed", 4, pattern("AimedPicture", 1, 0.175, 0, 5, 0, 1, 1)),
  hostileTrial(14, "stamp, aimed", 4, pattern("AimedStamp", 1, 0.02, 0, 5, 5, 1, 0, 0)),
  hostileTrial(15, "fans, each further round", 3, pattern("SpiralFan", 30, 0.15, 12, 3, 20)),
  hostileTrial(16, "storm", 4, pattern("Storm", 60, 7, 3, 20, 30, 60, 0.04, 0.08, 120)),
  hostileTrial(17, "folding fan", 2.5, pattern("Fold", 14, 0.3, 7, 20), { bulletName: "TurnBack", resumeTime: 1.2, bulletParam: [4, 0] }),
  hostileTrial(18, "implosion", 4, pattern("Implosion", 24, 2, 1, 0, 0, 40, 46, 20, 30, 0.1, 0.15)),
  hostileTrial(19, "places", 3, pattern("Places", 1, 0.2, -40, 90, -20, 90, 0, 90, 20, 90, 40, 90)),
  hostileTrial(20, "strike", 3, pattern("Strike", 1, 1, 0), { bulletName: "Trap", Speed: "0.1", bulletParam: [0.3, 2.5, 0.3, 3], releaseTime: 1.6 }),
  hostileTrial(21, "does something to itself", 3, { ...pattern("Effect", 1, action.buoyBurst), bulletName: "" }),
  hostileTrial(22, "nothing", 3, { ...pattern("Empty"), bulletName: "" }),

  hostileTrial(31, "falling", 1, fan(5, 20), { bulletName: "Falling", bulletParam: [0, -40] }),
  hostileTrial(32, "moons", 4, ring(6), { bulletName: "Moon", releaseTime: 3.8, bulletParam: [0, 20, 90] }),
  hostileTrial(33, "bubbles", 2, fan(5, 20), { bulletName: "Bubble", bulletParam: [0.5, 1.4, 0.5, 3] }),
  hostileTrial(34, "ghosts", 1.5, fan(7, 14), { bulletName: "Ghost" }),
  hostileTrial(35, "ricochets", 2.5, fan(6, 25), { bulletName: "Ricochet", bulletTriggerTime: "3", bulletParam: [1] }),
  hostileTrial(36, "turncoats", 3, ring(10), { bulletName: "Turncoat", pauseTime: 0.5, resumeTime: 1, bulletParam: [80] }),
  hostileTrial(37, "heavy turncoats", 3, ring(6), { bulletName: "TurncoatHeavy", pauseTime: 0.5, resumeTime: 1, bulletParam: [80], bulletTriggerTime: "4" }),
  hostileTrial(38, "missiles", 2, pattern("Missiles", 2, 0, 2, 12, 0), { bulletName: "EnemyMissile", accTurn: 60, releaseTime: 5 }),
  hostileTrial(39, "clusters", 2, fan(3, 30), { bulletName: "Cluster" }),
  hostileTrial(40, "carousels", 3, fan(2, 40), { bulletName: "Carousel", Speed: "24" }),
  hostileTrial(41, "chained", 2.4, fan(4, 24), { bulletName: "Chained", Speed: "30", bulletParam: [1, 3, 0.2, 5, 0.2] }),
  hostileTrial(42, "netted", 2.4, fan(4, 24), { bulletName: "Netted", Speed: "30", bulletParam: [1, 3, 0.2, 4, 0.2, 2, 0, 40] }),

  hostileTrial(51, "laser", 4, sweeps("Laser", 4, announced, 1.6, 165, 195)),
  hostileTrial(52, "warning of the one before", 4, announce("Warning"), { Angel: 165 }),
  hostileTrial(53, "chasing laser", 4, { ...pattern("ChasingLaser", 1, 0.25, 0.4, 4, 0, 1.1), bulletName: "" }),
  hostileTrial(54, "warning of the one before", 4, announce("AimedWarning")),
  hostileTrial(55, "beam", 4, sweeps("Beam", 14, announced, 1.8, 160, 200)),
  hostileTrial(56, "piercing beam", 5, sweeps("PiercingBeam", 14, announced, 1, 150, 170, announced, 1, 210, 190)),
  hostileTrial(57, "chasing beam", 4, { ...pattern("ChasingBeam", 1, 0.25, 0.3, 14, announced, 1.8, 20), bulletName: "", ShotSounds: 2006 }),
  hostileTrial(58, "laser that walls throw back", 4, { ...pattern("MirroredLaser", 1, 0.25, 0, 2, 4, 4, announced, 1.4, 150, 158), bulletName: "", ShotSounds: 2006 }),
  hostileTrial(59, "blade", 3.2, blade),
  hostileTrial(60, "warning of the one before", 3.2, announceAround("blade")),
  hostileTrial(61, "swell", 3.2, swell, { bulletName: "Swell", Speed: "1", AwakeDelay: 2.5 }),
  hostileTrial(62, "warning of the one before", 3.2, announceAround("swell")),
  hostileTrial(63, "whip", 9, { ...whip, Loop: false }, { ShotSounds: 2006 }),
  hostileTrial(64, "warning of the one before", 9, { ...announce("Warning"), Loop: false }),

  // The patterns of most enemy guns
  hostileTrial(71, "lines", 1, lines(3, 8)),
  hostileTrial(72, "aimed", 2, aimed(3, 0.15)),
  hostileTrial(73, "aimed fan", 1.5, aimedFan(5, 14)),
  hostileTrial(74, "homing", 2, pattern("Homing", 3, 0.3, 50, 1, 0)),
  hostileTrial(75, "spiral", 2.4, spiral(24, 0.08, 17)),
  hostileTrial(76, "arms", 4.4, arms(4, 11, 14, 0.2)),
  hostileTrial(77, "spread", 2.5, spread(7, 14, 3, 10)),
  hostileTrial(78, "sweep", 3, sweep(2, 16, 12, 0.14, 70, 12)),
  hostileTrial(79, "gate", 2.5, gate(48, 40)),
  hostileTrial(80, "ribbons", 3, ribbons(3, 26, 8, 0.16, 60, 9)),
  hostileTrial(81, "rain", 2, rain(14, 16)),
  hostileTrial(82, "curtain", 2.4, curtain(8, 0.2)),
  hostileTrial(83, "scatter, aimed", 2.5, pattern("AimedScatter", 8, 50, 40, 60, 0.1, 0.16, 1, 1, 0)),
];

/**
 * The rows of all these sources end up in one list, so their ids must not overlap. forTracks gets
 * a function instead of finished rows, so it decides when the chapters' guns are built.
 */
export default [
  ...gunRows,
  ...salvos,
  ...wingmanRows,

  ...forTracks(() => chapters.flatMap(gunned)),
  ...trials,
];
