// The pilots as the crew's screen shows them.

export const names = {
  PilotName: "text",
  Rare: "sprite wb_*",
  PilotIcon: "sprite",
  PilotPrefab: "template Prefabs/Pilot/*",
  UnlockItems: countsOf("STRItem"),
  StageType: "ModeBuff",
  EffectIcon: "sprite",
  EffectName: "text",
  EffectDes: "text",
  UnlockDes: "text",
};

// Some skills need hits, guns or bosses, which not every mode has. So each pilot lists the modes in which the skill is of use.
const { RS_Gold: gold, RS_Equip: dodging, RS_Maze: maze, Pvp: ranked, SurPvp: survival, TrialMode: trial, Horde: horde } = BattleMode;
const modesBut = (...others) => Object.values(BattleMode).filter(mode => !others.includes(mode));
const withHits = modesBut(maze);
const withGuns = modesBut(maze, dodging);
const withBosses = modesBut(maze, dodging, gold, ranked, survival, trial, horde);

const member = (who, StageType, Rare = pilotClass[who]) => ({
  id: pilot[who],
  PilotName: `Pilot_${who}`,
  Rare,
  LevelType: Rare,
  BFRare: Rare,
  PilotIcon: `pilot_${who}`,
  PilotPic: who[0].toUpperCase() + who.slice(1),
  PilotPrefab: who[0].toUpperCase() + who.slice(1),
  UnlockItems: [item[`${who}Badges`], 10 + 10 * Rare],
  StageType,
  EffectIcon: `skill_${who}`,
  EffectName: `Skill_${who}`,
  EffectDes: `Skill_${who}_1`,
  UnlockDes: `Pilot_${who}_Way`,
});

export default [
  member("wick", withGuns),
  member("bo", withHits),
  member("oda", withGuns),
  member("tamsin", withGuns),
  member("fennel", withHits),
  member("isolde", withBosses),
  member("moth", withHits),
  member("sol", withHits),
];
