// Packs of the pilots' shop.

export const names = { Title: "text", Rewards: countsOf("STRItem") };

export default [
  { id: 1, pId: 1, Title: "PilotPack_study", Rewards: [item.notes, 20, item.manual, 5] },
  { id: 2, pId: 2, Title: "PilotPack_call", Rewards: [item.letter, 3, item.manual, 5] },
  { id: 3, pId: 3, Title: "PilotPack_captain", Rewards: [item.solBadges, 20, item.lectures, 3] },
];
