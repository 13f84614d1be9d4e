// The bonuses for battles on the ladder that come with the second track of each tier of the ladder's pass.
// Players get this track for free with the first step that they reach in a tier. It is saved as if they had bought the product "pId".

export default [
  { id: 1, targetLv: 1, pId: 9001, AtkAdd: 5, TimeAdd: 15 },
  { id: 2, targetLv: 2, pId: 9002, AtkAdd: 10, TimeAdd: 30 },
];
