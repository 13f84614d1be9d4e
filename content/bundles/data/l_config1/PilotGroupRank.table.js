// What all pilots together have reached: one track for their stars, one for their levels. The book adds both up, so they give the same attributes.
// Each begins with a rank that gives nothing yet. The gap between the ids ends a track.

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
