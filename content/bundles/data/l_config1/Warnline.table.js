// Markers where an attack is about to land. Thick beams show the second one by themselves.

export const names = { name: "template Prefabs/Bullet/*" };

export default [
  { id: 1, name: "WarningCircle", scale: 1, aliveTime: 1.5 },
  { id: 2, name: "WarningBeam", scale: 1, aliveTime: 0.7 },
  { id: 3, name: "WarningLine", scale: 1, aliveTime: 0.7 },

  // The lines that show where a small, a medium or a large enemy is going to charge
  ...[0, 1, 2].map(size => ({ id: 4 + size, name: `WarningCharge${size}`, scale: 1, aliveTime: 1 })),

  // The markers that show how far a blade and a swell reach
  { id: 7, name: "WarningReach", scale: 34, aliveTime: 0.8 },
  { id: 8, name: "WarningReach", scale: 36, aliveTime: 1.8 },
];
