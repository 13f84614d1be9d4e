// The battles. A wave lists who comes and how ("mote dive": see EnemyTeam), with the seconds until the next team between them.

export const names = {
  "id if SceneName is Battle": "Mission",
  SceneName: "scene Scene/*",
  BGName: "template Prefabs/StageBg/*",
  EnemyEffect: "HighAction",
  PlayerEffect: "HighAction",
  "enemyTeamIDs.ChildWaves.EnemyTeamID": "EnemyTeam",
  dropinfos: "BattleItem",
  dropEffects: "HighAction",
};

const usualWait = 2.5;

const teamsOf = wave => wave.flatMap((entry, i) => typeof entry !== "string" ? [] : [{
  EnemyTeamID: team(...entry.split(" ")),
  WaitTime: typeof wave[i + 1] === "number" ? wave[i + 1] : usualWait,
}]);

// Item, most in a wave, chance out of 10000 at each kill; the chance of a power-up grows until one falls.
// The second power-up only has a chance if the player has taken the item "primedGuns" into the battle.
const always = [[pickup.power, 1, 1800], [pickup.power, 1, 0], [pickup.repair, 1, 100]];
const sometimes = [[pickup.block, 1, 250], [pickup.surprise, 1, 500], [pickup.salvo, 1, 350], [pickup.shield, 1, 300]];
const dropsOf = (plan, i) => [...always, sometimes[i % sometimes.length], ...(bringsFullPower(plan, i) ? [[pickup.fullPower, 1, 2500]] : [])]
  .map(drop => drop.join("-")).join(";");

// The pickup for full power can fall in the wave in the middle of a mission, and in the wave just before a boss.
const bringsFullPower = (plan, i) => i === Math.floor(plan.length / 2) - 1 || i < plan.length - 1 && isOfBoss(plan[i + 1]);

const surprises = ["hotBarrels", "quickLoader", "secondSelf", "glassLantern", "thistledown"].map(name => action[name]);

// Each chapter has its own piece of music, which plays in all battles that are flown in one of its places.
const musicAt = place => {
  const home = chapters.find(({ missions }) => missions.some(mission => mission.place === place));
  return home && 1100 + home.id;
};

const stage = (id, BGName, plan, more, { attack = 1, health = 1 } = {}) => ({
  id,
  SceneName: "Battle",
  BGName,
  Music: musicAt(BGName),
  waveCount: plan.length,
  EndWaitTimes: 2,
  enemyTeamIDs: plan.map((wave, i) => ({ ATKCoe: attack, HpCoe: isOfBoss(wave) ? bossHealth(i) : health, ChildWaves: teamsOf(wave) })),
  WaitTimes: plan.map(() => 0),
  // Only waves with a boss begin with a warning.
  Vibe: plan.map(wave => isOfBoss(wave) ? 1 : 0),
  dropinfos: plan.map((_, i) => dropsOf(plan, i)),
  dropEffects: surprises,
  ...more,
});

const campaign = forMissions(({ id, place, waves, track }) => stage(id, place, waves, {}, track));

const modes = modeStages().map(({ id, place, waves, track = tracks[0], more, strength }) => onTrack(track, () => stage(id, place, waves, more, strength)));

const mazeRuns = mazeLevels().map(level => ({
  ...stage(level.id, level.place, []), waveCount: 3, WaitTimes: [0, 0, 0], EndWaitTimes: 0,
  enemyTeamIDs: mazesOf(level).map(({ team }) => ({ ATKCoe: 1, HpCoe: 1, ChildWaves: [{ EnemyTeamID: team, WaitTime: 0 }] })),
}));

const swarm = stage(horde.stage, "Shoal", [], { SceneName: "Horde", dropEffects: [], PlayerEffect: ["hordeGrowth", "hordePower", "hordeRepair", "hordeSalvo"].map(name => action[name]) });

export default [...campaign, ...modes, ...mazeRuns, swarm];
