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

const waves = {
  // The first battle teaches steering, then dodging.
  firstLight: [
    ["mote line"],
    ["mote left", 3, "mote right"],
    ["mote dive", 2, "mote dive", 2, "mote block"],
    ["rivet guard", cleared, "mote snake"],
    ["rivet vee", 3, "mote left", 3, "mote right"],
  ],
  scrapTide: [
    ["skiff column", 2, "skiff dive"],
    ["mote block", 4, "skiff left"],
    ["rivet line", 5, "skiff column", 2, "skiff column"],
    ["mote snake", 3, "mote snake"],
    ["rivet flank", 3, "skiff dive", 2, "skiff dive", 2, "mote block"],
    ["lampeater guard"],
  ],
  ferryLine: [
    ["mote left", 1, "mote right"],
    ["lampeater guard", 4, "skiff column"],
    ["rivet vee", 3, "mote dive", 2, "mote dive"],
    ["lampeater flank", 5, "mote snake"],
    ["skiff left", 2, "skiff right", 2, "rivet line"],
    ["lampeater line", 6, "skiff column"],
  ],
  glassRain: [
    ["buoy dive", 3, "buoy dive"],
    ["mote snake", 2, "buoy guard"],
    ["rivet flank", 4, "buoy column"],
    ["skiff right", 2, "skiff left", 2, "lampeater guard"],
    ["buoy line", 4, "mote hunt", 3, "mote hunt"],
    ["lampeater flank", 4, "buoy dive", 3, "rivet vee"],
  ],
  foreman: [
    ["rivet line", 4, "skiff column"],
    ["buoy column", 3, "lampeater guard"],
    ["mote hunt", 2, "mote hunt", 2, "rivet flank"],
    ["foreman boss"],
  ],
  coldLanterns: [
    ["needler guard"],
    ["mote left", 2, "mote right", 2, "needler guard"],
    ["lampeater line", 6, "skiff dive", 2, "skiff dive"],
    ["needler flank", 5, "mote snake"],
    ["rivet block", 6, "needler guard"],
    ["needler vee", 6, "buoy column", 3, "skiff column"],
  ],
  mirrorReef: [
    ["skiff left", 0.5, "skiff right"],
    ["winch guard"],
    ["lampeater left", 3, "lampeater right"],
    ["winch guard", 5, "mote dive", 2, "mote dive", 2, "mote dive"],
    ["rivet left", 0.5, "rivet right", 5, "needler flank"],
    ["winch flank", 8, "mote hunt", 3, "mote hunt"],
  ],
  channelNine: [
    ["mote hunt", 2, "mote hunt", 2, "mote hunt"],
    ["needler flank", 4, "lampeater guard"],
    ["buoy snake", 4, "skiff column", 2, "skiff column"],
    ["winch guard", 4, "needler guard"],
    ["rivet snake", 3, "rivet block"],
    ["lampeater vee", 4, "winch guard", 6, "mote snake"],
    ["needler line", 7, "skiff left", 1, "skiff right"],
  ],
  longQuiet: [
    ["buoy line"],
    ["tug guard"],
    ["needler hunt", 5, "rivet flank"],
    ["winch guard", 3, "lampeater flank", 5, "skiff column"],
    ["tug guard", 6, "mote hunt", 3, "mote hunt"],
    ["lampeater snake", 4, "needler guard"],
    ["tug flank", 8, "buoy dive", 3, "buoy dive"],
  ],
  motherCrane: [
    ["skiff column", 1, "skiff column", 1, "skiff column"],
    ["winch guard", 4, "needler flank"],
    ["tug guard", 6, "lampeater guard"],
    ["rivet block", 5, "mote hunt", 2, "mote hunt"],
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
  // Each wave is a little harder than the one before.
  enemyTeamIDs: plan.map((wave, i) => ({ ATKCoe: 1, HpCoe: round(1 + 0.05 * i, 2), ChildWaves: teamsOf(wave) })),
  WaitTimes: plan.map(() => 2),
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
