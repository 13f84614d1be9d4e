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

// Seconds between two strikes, of growth, the width and a number that no laser reads; then each sweep: its wait, its time, the first and the last angle.
const sweeps = (Prefab, width, ...times) => ({ ...pattern(Prefab, 1, 0.25, 0.15, width, 0, ...times), bulletName: "", ShotSounds: 2006 });

// Every beam is announced that many seconds ahead. Thin lasers have no warning of their own: a second weapon shows it, in the same rhythm.
const announced = 0.7;
const announce = Prefab => ({ ...pattern(Prefab, 1, 3, 1), bulletName: "" });

// What strikes all around shows how far: rows of Warnline for a blade and for a swell.
const reach = named({ blade: 7, swell: 8 });
const announceAround = what => ({ ...pattern("Warning", 1, reach[what], 1), bulletName: "" });
const blade = { ...pattern("HostileBlade", 1, 10, 34, announced, 180, -180, 1), bulletName: "" };
const swell = { ...pattern("Stream", 1, 0), bulletTriggerTime: "99", bulletParam: [1, 34, 36, 2] };
const whip = { ...pattern("HostileWhip", 1, 0.25, 0.3, announced, 0, 0, 180), bulletName: "" };

// Volleys are as loud as the player's own guns, and deeper the larger the enemy is, whose hundreds tell his size. The smallest are silent, and what fires no bullets has a sound of its own.
const voices = { 2: 3203, 3: 3204, 9: 3205 };
const voiceOf = (who, { bulletName }) => bulletName === "" ? 0 : voices[Math.floor(enemy[who] / 100) % 10] ?? 0;

// Enemies shoot downwards.
const hostile = (who, number, remark, every, speed, attackRate, pattern, more) =>
  weapon(enemy[who] * 100 + number, remark, every, speed, attackRate, { ShotSounds: voiceOf(who, pattern), ...pattern }, { bulletName: "EnemyOrb", Angel: 180, AwakeDelay: 0.8, ...light("Glint"), ...more });

// Nobody may stand still: small ones look at the player now and then, larger ones for longer.
const glance = (who, number, more) => hostile(who, number, "a glance at the player", 3.2, 46, 1, aimed(2, 0.4), { AwakeDelay: 1.6, ...more });
const burst = (who, number, more) => hostile(who, number, "a burst towards the player", 2.3, 72, 1, aimedFan(3, 22, 2, 0.3), { AwakeDelay: 0.8, ...more });
