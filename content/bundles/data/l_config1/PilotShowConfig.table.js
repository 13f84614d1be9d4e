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

// The modes that a skill suits
const { LevelMode: missions, BossChallenge: bosses, Interminable: endless } = BattleMode;
const everywhere = [missions, bosses, endless];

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
  member("wick", everywhere),
  member("bo", everywhere),
  member("oda", everywhere),
  member("tamsin", everywhere),
  member("fennel", [missions, endless]),
  member("isolde", [bosses]),
  member("moth", [missions, endless]),
  member("sol", everywhere),
];
