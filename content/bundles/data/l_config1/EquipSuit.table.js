// What is given for ever once every piece of a suit was owned.

export const names = { suitname: "text", suitIDArr: "Equipment" };

const health = 1, attack = 11;

export default equipmentSuits.map(({ id, name, rare }) => ({
  id,
  suitname: `Suit_${name}`,
  suitIDArr: range(1, 8).map(part => equipmentOf(id, part)),
  suitProp: { Key: id % 2 ? health : attack, Value: id % 2 ? 60 * rare : 6 * rare, Rare: rare },
}));
