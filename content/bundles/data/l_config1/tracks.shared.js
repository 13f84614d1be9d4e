// How later tracks differ from the first. Their guns are calculated from those of the first track: they fire more bullets at once, more often, and the bullets are slower.
// All other changes are written by hand, in a chapter's "second" and "third":
//   tuned("kite", { ways: 1, every: 0.7 })                           other factors than those below, for all guns of this enemy or for the ones whose numbers follow
//   tuned("crew", { every: 0.6 })                                    the same for all enemies but bosses; it stands first, so that lines for single enemies override it
//   tuned("plumb comet", { ways: 2 })                                the same for several
//   instead("tug", 1, "a wall", 2.8, 46, 1, fan(9, 12))              another gun in the place of the first, written as "hostile" is
//   extra("tug", nose, "a ring", 3, 40, 1, ring(12))                 one more gun
//   extra("foreman 2", nose, "a ring", 3, 40, 1, ring(12))           one more in a boss's second phase; without a number in each of them

const growth = {
  second: { ways: 1.5, every: 0.7, speed: 0.9 },
  third: { ways: 2, every: 0.55, speed: 0.82 },
};

// The guns of bosses grow less, because bosses also get another pattern.
const growthOfBosses = {
  second: { ways: 1.3, every: 0.85, speed: 0.92 },
  third: { ways: 1.5, every: 0.75, speed: 0.85 },
};

const tuned = (who, factors, ...numbers) => ({ who, factors, numbers });
const instead = (who, number, ...gun) => ({ who, number, gun });
const extra = (target, pos, ...gun) => {
  const [who, phase] = target.split(" ");
  return { who, phase, pos, gun };
};

// For each pattern, the indices in "param" of the number of bullets that leave together, of the angle between them (or by which the arms turn), and of the seconds until the next bullets
const numbers = {
  Lines: { ways: 1, pauses: [0] }, Fan: { ways: 1, angle: 2, pauses: [0] }, AimedFan: { ways: 1, angle: 2, pauses: [0] }, Fold: { ways: 1, pauses: [0] },
  Ribbons: { ways: 1, pauses: [0] }, Spread: { ways: 1 }, Sweep: { ways: 1, pauses: [4] }, SpiralFan: { ways: 2, angle: 3, pauses: [0] },
  Arms: { ways: 0, turn: 2, pauses: [4] }, Storm: { ways: 1, angle: 7, pauses: [5, 6] }, Missiles: { ways: 1, pauses: [0] },
  Aimed: { pauses: [0] }, Homing: { pauses: [0] }, Stream: { pauses: [0] }, Rain: { pauses: [3, 4] }, Curtain: { pauses: [3, 4] }, AimedScatter: { pauses: [3, 4] },
};

// Beams stay as they are, because their warnings have a fixed time.
const hasBullets = ({ Prefab }) => !/Laser|Beam|Warning|Hostile|Effect/.test(Prefab);

// Only these fly straight ahead. The path of all other bullets depends on their speed, which therefore stays.
const plainBullets = ["EnemyOrb", "EnemySeed", "EnemyShard", "EnemyNeedle", "EnemySlug"];

// A spiral gets more arms, so it needs the pattern that has them.
const unwound = gun => gun.Prefab === "Spiral" ? { ...gun, Prefab: "Arms", param: [1, 1, gun.param[1], 0, gun.param[0], 0] } : gun;

// Bullets are added in pairs, one on each side: a pattern with a bullet aimed at the player keeps it, and so does one with a gap there. A single bullet has no angle to its neighbours, so it stays alone.
const waysAfter = (Prefab, before, more) => Prefab === "Arms" ? Math.round(before * more + 0.2) : before === 1 ? 1 : before + 2 * Math.round(before * (more - 1) / 2);

const grown = (gun, factors, beat) => {
  const { Prefab, param: before, bulletNum, Frequency, Speed, bulletName } = unwound(gun);
  const { ways, angle, turn, pauses = [] } = numbers[Prefab] ?? {};
  const param = [...before];
  let bullets = Number(bulletNum);
  const rows = Math.ceil(bullets / (before[ways] ?? 1));
  if (ways !== undefined) {
    param[ways] = waysAfter(Prefab, before[ways], factors.ways);
    bullets = rows * param[ways];
    // A full circle stays a full circle.
    if (Math.abs(before[ways] * before[angle] - 360) < 1)
      param[angle] = 360 / param[ways];
    if (turn !== undefined)
      param[turn] = before[turn] * before[ways] / param[ways];
  } else if (bullets > 1 && pauses.length > 0) {
    bullets = Math.round(bullets * factors.ways);
    pauses.forEach(pause => param[pause] = before[pause] * rows / bullets);
  }
  // The next volley must not begin before this one has ended.
  const wait = Math.max(Frequency * factors.every, (rows - 1) * (before[pauses.at(-1)] ?? 0) + 0.1);
  return {
    ...gun, Prefab, param,
    bulletNum: `${bullets}`,
    Frequency: `${round(beat && factors.every !== 1 ? Math.max(1, Math.ceil(wait / beat - 0.3)) * beat : wait, 2)}`,
    Speed: plainBullets.includes(bulletName) ? `${round(Speed * factors.speed, 1)}` : Speed,
  };
};

const isBossGun = id => Math.floor(id / 100) % 1000 > 900;
const isMeant = ({ who, numbers }, id) => who === "crew"
  ? !isBossGun(id)
  : who.split(" ").some(name => enemy[name] === Math.floor(id / 100)) && (numbers.length === 0 || numbers.includes(id % 100));

const gunNumber = ({ who, number }) => enemy[who] * 100 + number;

// Numbers from 50 on are those of additional guns.
const changesOf = chapter => (chapter[trackNow.name]?.() ?? []).map((change, i) => ({ number: 50 + i, ...change }));
const mounted = (extras, who) => extras.filter(extra => enemy[extra.who] === who).map(extra => ({ id: gunNumber(extra), pos: extra.pos }));

// The rows of a chapter on the current track for three tables: enemies (armed), phases of bosses (phased) and guns (gunned)
const armed = chapter => {
  const extras = changesOf(chapter).filter(({ pos }) => pos);
  return chapter.kinds().map(row => row.IsBoss ? row : { ...row, WeaponInfos: [...row.WeaponInfos, ...mounted(extras, row.id)] });
};

const phased = chapter => {
  const extras = changesOf(chapter).filter(({ pos }) => pos);
  return chapter.phases().map(({ id, ...phases }) => ({
    id,
    ...Object.fromEntries(Object.entries(phases).map(([name, phase]) => [
      name,
      { ...phase, weaponInfos: [...phase.weaponInfos, ...mounted(extras.filter(extra => !extra.phase || name.endsWith(extra.phase)), id)] },
    ])),
  }));
};

const gunned = chapter => {
  const guns = chapter.guns();
  if (!trackNow.name)
    return guns;
  const changes = changesOf(chapter);
  const others = changes.filter(({ gun, pos }) => gun && !pos);
  const unknown = others.find(other => !guns.some(({ id }) => id === gunNumber(other)));
  if (unknown)
    fail(`${unknown.who} has no gun ${unknown.number} to replace`);
  const factors = id => Object.assign({}, (isBossGun(id) ? growthOfBosses : growth)[trackNow.name], ...changes
    .filter(change => change.factors && isMeant(change, id))
    .map(({ factors }) => factors));
  return [
    ...guns.filter(({ id }) => !others.some(other => gunNumber(other) === id)).map(gun => hasBullets(gun) ? grown(gun, factors(gun.id), chapter.beat) : gun),
    ...changes.filter(({ gun }) => gun).map(({ who, number, gun }) => hostile(who, number, ...gun)),
  ];
};
