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

const member = (who, Rare, StageType) => ({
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
  member("wick", 1, everywhere),
  member("bo", 1, everywhere),
  member("oda", 2, everywhere),
  member("tamsin", 2, everywhere),
  member("fennel", 2, [missions, endless]),
  member("isolde", 3, [bosses]),
  member("moth", 3, [missions, endless]),
  member("sol", 3, everywhere),
];
