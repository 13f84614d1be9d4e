// Bonuses for the total number of stars of all pilots, and for the total number of their levels. The pilots' handbook shows the sum of both bonuses, so both must give the same attributes.
// The first rank of each track gives nothing yet. The game finds the end of a track by the gap between the ids.

const tracksOfPilots = [
  { Type: 1, goals: [0, 1, 5, 10, 20, 35, 50, 70, 95, 120] },
  { Type: 2, goals: [0, 1, 20, 50, 90, 140, 200, 300, 450, 700] },
];

export default tracksOfPilots.flatMap(({ Type, goals }) => goals.map((Num, step) => ({
  id: Type * 100 + step + 1,
  Type,
  Num,
  Attribute: attributeList({ health: 100 * step, attack: 10 * step }),
})));
