// The levels of the ship's eight slots. Every tenth level ends with a breakthrough, which takes seals.

export const names = { name: "text", consume: countsOf("STRItem") };

const highest = 100;
const levelsToBreak = 10;

// The attributes of each slot: attack (2), health (2), or half of each (1 and 1). Each level makes the slot as much stronger as enemies become with a step.
const kinds = [{ attack: 2 }, { attack: 1, health: 1 }, { health: 2 }, { attack: 1, health: 1 }, { health: 2 }, { attack: 1, health: 1 }, { attack: 2 }, { attack: 1, health: 1 }];
const amount = (kind, part) => kind === "health" ? healthOf(part) : attackOf(part);

const isBreak = level => level % levelsToBreak === 0 && level < highest;
const price = level => isBreak(level)
  ? [item.seal, 2 * level / levelsToBreak, item.gold, even(growthGold(3 * share.slot, level - 1) * dearer(level))]
  : [item.gold, even(growthGold(share.slot, level - 1) * dearer(level)), item.parts, Math.ceil(level / 10)];

export default equipmentParts.flatMap((part, i) => range(1, highest).map(level => ({
  id: (i + 1) * 10000 + level,
  name: `Slot_${part}`,
  part: i + 1,
  BaseProperties: Object.entries(kinds[i]).map(([kind, half]) => gives(kind, amount(kind, half * share.slot * strength(level - 1)))),
  consume: price(level),
  BreakLevel: isBreak(level),
  rare: Math.min(1 + Math.floor((level - 1) / levelsToBreak), 8),
})));
