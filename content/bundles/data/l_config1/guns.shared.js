// What guns are made of, for ships and enemies.

const aimAtPlayer = 1;

// Patterns: "ways" bullets at once, and "rows" of them one after another.
const lines = (ways, distance, rows = 1, delay = 0) => ({ Prefab: "Lines", bulletNum: `${ways * rows}`, param: [delay, ways, distance] });
const fan = (ways, angle, rows = 1, delay = 0) => ({ Prefab: "Fan", bulletNum: `${ways * rows}`, param: [delay, ways, angle] });
const homing = (ways, turning) => ({ Prefab: "Homing", bulletNum: `${ways}`, param: [0.03, turning, 0, 1] });
const aimed = (rows, delay) => ({ Prefab: "Aimed", bulletNum: `${rows}`, param: [delay, aimAtPlayer, 0] });
const aimedFan = (ways, angle, rows = 1, delay = 0) => ({ Prefab: "AimedFan", bulletNum: `${ways * rows}`, param: [delay, ways, angle, aimAtPlayer, 0] });
const spiral = (bullets, delay, turn) => ({ Prefab: "Spiral", bulletNum: `${bullets}`, param: [delay, turn] });
const ring = (ways, rows, delay) => fan(ways, 360 / ways, rows, delay);
const rain = (bullets, width) => ({ Prefab: "Rain", bulletNum: `${bullets}`, param: [1, width, 0, 0.08, 0.16, 0] });
const arms = (count, turn, rows, delay) => ({ Prefab: "Arms", bulletNum: `${count * rows}`, param: [count, 1, turn / count, 0, delay, 0] });
const curtain = (bullets, delay) => ({ Prefab: "Curtain", bulletNum: `${bullets}`, param: [1, 48, 0, delay, 1.5 * delay, 0, 0, 95] });
const spread = (ways, angle, rows, slower) => ({ Prefab: "Spread", bulletNum: `${ways * rows}`, param: [angle, ways, slower, 0, 0] });
const sweep = (ways, angle, rows, delay, width, speed) => ({ Prefab: "Sweep", bulletNum: `${ways * rows}`, param: [angle, ways, width, speed, delay, 0, 0] });
const gate = (ways, gap) => ({ Prefab: "Gate", bulletNum: `${ways}`, param: [gap, 1, 0, aimAtPlayer, 0] });
const ribbons = (ways, angle, rows, delay, width, speed) => ({ Prefab: "Ribbons", bulletNum: `${ways * rows}`, param: [delay, ways, angle, width, speed, 0, aimAtPlayer, 0] });

const weapon = (id, remark, every, speed, attackRate, pattern, more) => ({
  id, Remark: remark, Frequency: `${every}`, Speed: `${speed}`, AttackRate: `${round(attackRate, 3)}`, DecayRate: "1", EffectID: "0",
  AutoShot: true, Loop: true, bulletTriggerTime: "1", releaseTime: 8, ...pattern, ...more,
});

const light = SEffectName => ({ SEffectName, SEffectScale: { x: 1, y: 1, z: 1 } });

const pattern = (Prefab, bullets = 1, ...param) => ({ Prefab, bulletNum: `${bullets}`, param });

// The numbers of beams: the seconds between two strikes, the seconds of growth, the width, and a number that lasers do not read. Then each sweep has four numbers: its delay, its duration, and its first and last angle.
const sweeps = (Prefab, width, ...times) => ({ ...pattern(Prefab, 1, 0.25, 0.15, width, 0, ...times), bulletName: "", ShotSounds: 2006 });

// How many seconds before each beam its warning appears. Thin lasers have no warning of their own, so a second weapon with the same rhythm shows it.
const announced = 0.7;
const announce = Prefab => ({ ...pattern(Prefab, 1, 3, 1), bulletName: "" });

// Attacks that hit everything around the enemy first show how far they reach. These are the rows of Warnline for a blade and for a swell.
const reach = named({ blade: 7, swell: 8 });
const announceAround = what => ({ ...pattern("Warning", 1, reach[what], 1), bulletName: "" });
const blade = { ...pattern("HostileBlade", 1, 10, 34, announced, 180, -180, 1), bulletName: "" };
const swell = { ...pattern("Stream", 1, 0), bulletTriggerTime: "99", bulletParam: [1, 34, 36, 2] };
const whip = { ...pattern("HostileWhip", 1, 0.25, 0.3, announced, 0, 0, 180), bulletName: "" };

// The sounds of enemy guns, by the hundreds digit of the enemy's id, which tells its size. Larger enemies sound deeper, and the smallest are silent. Guns without bullets have sounds of their own.
const voices = { 2: 3203, 3: 3204, 9: 3205 };
const voiceOf = (who, { bulletName }) => bulletName === "" ? 0 : voices[Math.floor(enemy[who] / 100) % 10] ?? 0;

// Enemies shoot downwards.
const hostile = (who, number, remark, every, speed, attackRate, pattern, more) =>
  weapon(enemy[who] * 100 + number, remark, every, speed, attackRate, { ShotSounds: voiceOf(who, pattern), ...pattern }, { bulletName: "EnemyOrb", Angel: 180, AwakeDelay: 0.8, ...light("Glint"), ...more });

// So that players can't stand still, small enemies now and then aim a few bullets at them, and larger ones more.
const glance = (who, number, more) => hostile(who, number, "a glance at the player", 3.2, 46, 1, aimed(2, 0.4), { AwakeDelay: 1.6, ...more });
const burst = (who, number, more) => hostile(who, number, "a burst towards the player", 2.3, 72, 1, aimedFan(3, 22, 2, 0.3), { AwakeDelay: 0.8, ...more });
