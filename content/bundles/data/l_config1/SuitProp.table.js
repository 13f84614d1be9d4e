// What two and four pieces of a suit give. A skill takes the place of the second bonus.

export const names = { propName: "text", buffID: "EquipmentBuff" };

// Numbers of "EquipmentEnum"; tenths of a percent.
const allHealth = 2, allAttack = 12, defence = 42;
const bonus = (Key, Value, Rare) => ({ Key, Value, Rare });

export default [
  { id: 1, equipType: 1, propName: "Suit_dockhand", propEffect2: bonus(allHealth, 50, 1), propEffect4: bonus(defence, 30, 1) },
  { id: 2, equipType: 2, propName: "Suit_nightwatch", propEffect2: bonus(allAttack, 60, 2), buffID: 2002 },
  { id: 3, equipType: 3, propName: "Suit_lantern", propEffect2: bonus(allHealth, 100, 3), buffID: 2003 },
];
