// What two and four pieces of a suit give. A skill takes the place of the second bonus.

export const names = { id: "sprite liupai_*", equipType: "sprite suit_*", propName: "text", buffID: "EquipmentBuff" };

export default [
  { id: 1, equipType: 1, propName: "Suit_dockhand", propEffect2: gives("healthPercent", 30, 1), propEffect4: gives("defence", 10, 1) },
  { id: 2, equipType: 2, propName: "Suit_nightwatch", propEffect2: gives("attackPercent", 40, 2), buffID: 2002 },
  { id: 3, equipType: 3, propName: "Suit_lantern", propEffect2: gives("healthPercent", 60, 3), buffID: 2003 },
];
