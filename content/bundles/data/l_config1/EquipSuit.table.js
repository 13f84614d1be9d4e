// What is given for ever once every piece of a suit was owned.

export const names = { suitname: "text", suitIDArr: "Equipment" };

// Health and attack by turns
const bonus = ({ id, rare }) => id % 2 ? gives("health", healthOf(0.02 * rare), rare) : gives("attack", attackOf(0.02 * rare), rare);

export default equipmentSuits.map(suit => ({
  id: suit.id,
  suitname: `Suit_${suit.name}`,
  suitIDArr: range(1, 8).map(part => equipmentOf(suit.id, part)),
  suitProp: bonus(suit),
}));
