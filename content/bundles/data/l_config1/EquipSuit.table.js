// The permanent bonus for players who have owned every piece of a suit.

export const names = { suitname: "text", suitIDArr: "Equipment" };

const arms = suit => suitTypes[suit.type - 1] === arming;

export default equipmentSuits.map(suit => ({
  id: suit.id,
  suitname: `Suit_${suit.name}`,
  suitIDArr: suit.pieces.map(piece => piece.id),
  suitProp: arms(suit) ? gives("attack", attackOf(0.005 * rarityStep(suit.rare)), suit.rare) : gives("health", healthOf(0.005 * rarityStep(suit.rare)), suit.rare),
}));
