// The battles. A wave lists who comes and how ("mote dive": see EnemyTeam), with the seconds until the next team between them.

export const names = {
  id: "Mission",
  SceneName: "scene Scene/*",
  BGName: "template Prefabs/StageBg/*",
  EnemyEffect: "HighAction",
  PlayerEffect: "HighAction",
  "enemyTeamIDs.ChildWaves.EnemyTeamID": "EnemyTeam",
  dropinfos: "BattleItem",
  dropEffects: "HighAction",
};

const cleared = -1;
const usualWait = 2.5;

// Small fry come in crowds, and something that shoots holds the top meanwhile. The peddler's offer stops the next wave, so it never comes last.
const waves = {
  // The first battle teaches steering, then dodging.
  firstLight: [
    ["mote line", 2.5, "mote dive", 2, "mote dive"],
    ["mote left", 3, "mote right", 3, "mote line"],
    ["mote port", 2.5, "mote starboard", 2.5, "mote dive"],
    ["rivet line", 2.5, "mote snake", 3, "mote loop"],
    ["mote shower", 2, "mote shower", 2, "mote loop"],
    ["rivet port", 3, "rivet starboard", 2, "mote dive", 2.5, "mote left"],
    ["mote hook", 2.5, "rivet line", 2, "mote snake"],
    ["mote pool", 1.5, "mote loop", 3, "rivet vee", 3, "mote right"],
    ["lampeater flank", 2, "mote left", 2, "mote right", 2, "rivet block"],
  ],
  scrapTide: [
    ["skiff column", 2, "skiff column", 2, "mote shower"],
    ["mote hook", 1.5, "skiff left", 3, "mote dive", 2, "rivet line"],
    ["rivet port", 2, "skiff dive", 2, "skiff dive", 2.5, "mote left"],
    ["mote snake", 2.5, "rivet flank", 2, "mote snake", 2.5, "mote dive"],
    ["lampeater guard", 2, "skiff loop", 3, "skiff pool"],
    ["mote block", 2.5, "rivet starboard", 2, "skiff column", 2.5, "mote right"],
    ["lampeater flank", 2, "mote shower", 2, "mote shower", 2, "skiff right"],
    ["tug guard", 3, "mote left", 2, "mote right", 3, "skiff dive"],
  ],
  ferryLine: [
    ["kite left", 2, "kite right", 2.5, "mote shower"],
    ["lampeater line", 3, "skiff column", 2, "mote loop"],
    ["peddler snake", 1, "mote port", 2, "mote starboard"],
    ["kite hook", 2, "rivet block", 2.5, "kite dive", 2.5, "mote pool"],
    ["lampeater flank", 2, "mote snake", 2, "skiff left", 2, "skiff right"],
    ["rivet vee", 2, "kite pool", 2, "kite loop", 2.5, "skiff dive"],
    ["lampeater port", 2, "lampeater starboard", 3, "mote dive", 1.5, "mote dive"],
    ["tug guard", 3, "kite left", 3, "kite right", 2, "mote shower"],
  ],
  glassRain: [
    ["buoy dive", 2, "mote shower", 2, "mote shower"],
    ["buoy column", 2, "kite left", 2, "kite right"],
    ["rivet port", 1.5, "rivet starboard", 2, "buoy dive", 2, "mote right"],
    ["peddler loop", 1, "buoy snake", 2.5, "skiff column", 2, "mote loop"],
    ["weaver guard", 2, "mote hook", 2, "mote left", 2, "mote pool"],
    ["lampeater line", 2.5, "buoy line", 2.5, "skiff dive", 2.5, "kite hook"],
    ["weaver flank", 2.5, "kite loop", 2.5, "mote pool"],
    ["barge guard", 3, "buoy dive", 3, "mote shower", 2, "buoy dive"],
  ],
  foreman: [
    ["rivet line", 1.5, "skiff column", 1.5, "skiff column"],
    ["kite hook", 2, "buoy column", 2, "mote left"],
    ["peddler snake", 1, "lampeater flank", 2, "mote shower"],
    ["rivet block", 2, "kite loop", 2, "kite pool"],
    ["weaver guard", 2, "lampeater port", 2, "skiff dive"],
    ["foreman boss"],
  ],
  coldLanterns: [
    ["needler guard", 1.5, "mote left", 2, "mote right"],
    ["beacon guard", 2, "skiff column", 2, "mote shower"],
    ["needler flank", 2, "kite snake", 2, "mote dive", 2, "mote snake"],
    ["peddler pool", 1, "rivet port", 2, "rivet starboard"],
    ["beacon flank", 2.5, "mote hook", 2, "skiff loop", 2.5, "mote left"],
    ["needler port", 2, "needler starboard", 2.5, "buoy dive"],
    ["lampeater line", 2, "kite left", 2, "kite right"],
    ["tug guard", 2.5, "beacon guard", 3, "mote pool", 2, "mote loop"],
  ],
  mirrorReef: [
    ["skiff left", 0.5, "skiff right", 2, "mote port", 0.5, "mote starboard"],
    ["needler shadow", 1.5, "mote loop", 0.5, "mote pool"],
    ["kite left", 0.5, "kite right", 3, "buoy flank"],
    ["peddler hook", 1, "rivet port", 0.5, "rivet starboard"],
    ["weaver shadow", 1.5, "lampeater left", 1, "lampeater right", 2.5, "mote snake"],
    ["winch guard", 2.5, "mote left", 0.5, "mote right", 2.5, "skiff dive"],
    ["needler flank", 1.5, "kite loop", 0.5, "kite pool"],
    ["winch flank", 3, "mote shower", 2, "beacon shadow", 2, "mote shower"],
  ],
  channelNine: [
    ["mote snake", 1.5, "skiff column", 1.5, "mote snake"],
    ["needler flank", 2, "buoy snake", 2, "kite dive"],
    ["peddler left", 1, "rivet block", 2, "kite right"],
    ["beacon guard", 2, "weaver flank", 2.5, "mote shower"],
    ["winch guard", 2.5, "lampeater port", 2, "skiff loop"],
    ["dredger boss"],
  ],
  longQuiet: [
    ["buoy line", 2, "mote hook", 2, "mote dive"],
    ["tug guard", 2.5, "kite left", 2, "kite right"],
    ["needler line", 2, "skiff snake", 2, "buoy dive", 2.5, "mote hook"],
    ["peddler right", 1, "beacon flank", 2.5, "mote loop"],
    ["barge guard", 2.5, "kite hook", 2, "rivet flank", 2.5, "mote left"],
    ["weaver line", 2.5, "mote shower", 2, "lampeater left", 2.5, "kite right"],
    ["winch guard", 2, "needler shadow", 3, "kite pool"],
    ["tug flank", 3, "buoy dive", 2.5, "mote left", 0.5, "mote right"],
  ],
  motherCrane: [
    ["skiff column", 1, "skiff column", 1, "kite loop", 1, "kite pool", 4.5, "mote dive"],
    ["winch guard", 2, "needler flank", 2, "mote shower"],
    ["peddler snake", 1, "weaver port", 2.5, "buoy dive"],
    ["barge guard", 2.5, "lampeater flank", 2, "kite left", 1, "kite right"],
    ["beacon flank", 2, "rivet block", 2, "skiff hook"],
    ["motherCrane boss"],
  ],
};

const backgrounds = ["Harbour", "Harbour", "Harbour", "Reef", "Reef", "Lanterns", "Reef", "Lanterns", "Deep", "Deep"];

const teamsOf = wave => wave.flatMap((entry, i) => typeof entry !== "string" ? [] : [{
  EnemyTeamID: team(...entry.split(" ")),
  WaitTime: typeof wave[i + 1] === "number" ? wave[i + 1] : usualWait,
}]);

// Item, most in a wave, chance out of 10000 at each kill; the chance of a power-up grows until one falls.
const always = [[pickup.power, 1, 1800], [pickup.repair, 1, 300]];
const sometimes = [[pickup.block, 1, 500], [pickup.surprise, 1, 700], [pickup.salvo, 1, 500], [pickup.shield, 1, 400]];
const dropsOf = wave => [...always, sometimes[wave % sometimes.length]].map(drop => drop.join("-")).join(";");

const surprises = ["hotBarrels", "quickLoader", "hardenedHull", "sureAim"].map(name => action[name]);

const stage = (id, BGName, plan, more) => ({
  id,
  SceneName: "Battle",
  BGName,
  waveCount: plan.length,
  EndWaitTimes: 2,
  // Enemies keep up with the weapon that a ship usually has by then.
  enemyTeamIDs: plan.map((wave, i) => ({ ATKCoe: 1, HpCoe: round(firepower(1 + 0.75 * i), 2), ChildWaves: teamsOf(wave) })),
  WaitTimes: plan.map(() => 0),
  // Only a boss is warned of.
  Vibe: plan.map(wave => wave[0].endsWith(" boss") ? 1 : 0),
  dropinfos: plan.map((_, i) => dropsOf(i)),
  dropEffects: surprises,
  ...more,
});

const campaign = forMissions(({ id, name, position }) => stage(id, backgrounds[position - 1], waves[name]));

// The challenge is the boss alone, and there is no time to lose with pickups.
const challenges = challengeBosses.flatMap(({ id, name }) => challengeDegrees.map(degree => stage(id + degree.id, "Deep", [[`${name} boss`]], { dropinfos: [], dropEffects: [] })));

// An endless level takes the last three waves of one mission after the other, bosses and all.
const missionNames = Object.keys(waves);
const endless = endlessLevels.map(level => stage(200000 + level, backgrounds[level % 10], waves[missionNames[(level - 1) % 10]].slice(-3)));

const trial = stage(trialStage, "Lanterns", [...waves.firstLight, ...waves.coldLanterns]);

export default [...campaign, ...challenges, ...endless, trial];
