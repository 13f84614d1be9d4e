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

// Together with the player's own health and attack (ConstSettingConfig), the Kestrel is as strong as "firstShip", by which all other strengths are calculated.
const built = (health, attack, more) => ({ HP: healthOf(share.ship * health), Attack: attackOf(share.ship * attack), ...more });
const ships = {
  kestrel: built(1, 1, { CritPer: 50, skillId: 1002 }),
  lamplighter: built(1.35, 0.9, { DefensePer: 8, skillId: 1001 }),
  thistle: built(0.9, 1.3, { CritPer: 20, CritPlus: 60, skillId: 1003 }),
  anvil: built(1.3, 1.1, { DefensePer: 8, skillId: 1004 }),
};

// A star strengthens the ship itself as much as four missions would.
const starStrength = star => strength(4 * (star - 1));
const plansFor = star => 10 * star + 10;

const numbersThatGrow = ["HP", "Attack"];

export default Object.entries(ships).flatMap(([who, numbers]) => range(1, 10).map(star => ({
  id: ship[who] + 100 * star,
  ShipID: ship[who],
  Star: star,
  Name: `Ship_${who}`,
  ...numbers,
  LevelSkillID: numbers.skillId + takenBack,
  ...Object.fromEntries(numbersThatGrow.map(name => [name, round(numbers[name] * starStrength(star))])),
  CritPer: (numbers.CritPer ?? 10) + 2 * (star - 1),
  UpStarConsume: star < 10 ? [item[`${who}Plans`], plansFor(star), item.core, star] : [],
  pieceChange: [item[`${who}Plans`], plansFor(star) / 2],
  EvolveDesc: { 3: "Star_hull", 8: "Star_final" }[star] ?? "",
})));
