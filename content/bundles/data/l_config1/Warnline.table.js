// Markers where an attack is about to land.

export const names = { name: "template Prefabs/Bullet/*" };

export default [
  { id: 1, name: "WarningBeam", scale: 1, aliveTime: 1.2 },
  { id: 2, name: "WarningCircle", scale: 1, aliveTime: 1.5 },
];
