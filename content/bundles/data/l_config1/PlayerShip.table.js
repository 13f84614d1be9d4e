// The player's ships at each of their ten stars.

export const names = {
  ShipID: "ShipShowData",
  Name: "text",
  EvolveDesc: "text",
  UpStarConsume: countsOf("STRItem"),
  pieceChange: countsOf("STRItem"),
  skillId: "EquipmentBuff",
  LevelSkillID: "EquipmentBuff",
};

// With the player's own health and attack (ConstSettingConfig), the Kestrel is the first ship of the curves.
const ships = {
  kestrel: { HP: 800, Attack: 80, CritPer: 50, skillId: 1002 },
  lamplighter: { HP: 900, Attack: 86, Cure: 12, DefensePer: 30, skillId: 1001 },
  thistle: { HP: 780, Attack: 96, CritPer: 120, CritPlus: 200, skillId: 1003 },
  anvil: { HP: 1250, Attack: 104, DefensePer: 100, ImpactAttack: 4, skillId: 1004 },
};

// A star is worth what is gained in two missions.
const starStrength = star => strength(2 * (star - 1));
const plansFor = star => 10 * star + 10;

const numbersThatGrow = ["HP", "Attack", "Cure"];

export default Object.entries(ships).flatMap(([who, numbers]) => range(1, 10).map(star => ({
  id: ship[who] + 100 * star,
  ShipID: ship[who],
  Star: star,
  Name: `Ship_${who}`,
  ImpactAttack: 2,
  ...numbers,
  ...Object.fromEntries(numbersThatGrow.filter(name => name in numbers).map(name => [name, round(numbers[name] * starStrength(star))])),
  CritPer: (numbers.CritPer ?? 30) + 10 * (star - 1),
  UpStarConsume: star < 10 ? [item[`${who}Plans`], plansFor(star), item.core, star] : [],
  pieceChange: [item[`${who}Plans`], plansFor(star)],
  EvolveDesc: `Star_${star < 4 ? 1 : star < 8 ? 2 : 3}`,
})));
