// The pilots at each of their stars. The skill grows with stars 6 and 11.

export const names = {
  PilotId: "PilotShowConfig",
  Consume: countsOf("STRItem"),
  PieceChange: countsOf("STRItem"),
  Effect: "EquipmentBuff",
  EffectDes: "text",
  NextDes: "text",
};

// The special attribute of each pilot: its amount with one star, and how much every further star adds. Screens show it as the third attribute, after health and attack.
const tempers = {
  wick: ["critical", 5, 1],
  bo: ["defence", 5, 1],
  oda: ["wingmen", 30, 10],
  tamsin: ["critical", 8, 1],
  fennel: ["defence", 5, 1],
  isolde: ["criticalDamage", 40, 10],
  moth: ["dodge", 5, 1],
  sol: ["wingmen", 40, 15],
};

const gradeOf = star => Math.ceil(star / 5);

export default Object.entries(tempers).flatMap(([who, [kind, first, more]]) => range(1, pilotStars).map(Star => {
  const gained = strength(2 * (Star - 1)) - 1;
  return {
    id: pilot[who] + 100 * Star,
    PilotId: pilot[who],
    Star,
    MaxLevel: pilotTop(Star),
    Consume: Star < pilotStars ? [item[`${who}Badges`], 5 + 5 * Star, item.gold, growthGold(share.pilot, 4 * Star)] : [],
    PieceChange: [item[`${who}Badges`], 10],
    Attribute: attributeList({ health: healthOf(share.pilot * gained), attack: attackOf(share.pilot * gained), [kind]: first + more * (Star - 1) }),
    Effect: pilotSkill(who, gradeOf(Star)),
    EffectDes: `Skill_${who}_${gradeOf(Star)}`,
    NextDes: gradeOf(Star) < gradeOf(pilotStars) ? `Skill_${who}_${gradeOf(Star) + 1}` : "",
  };
}));
