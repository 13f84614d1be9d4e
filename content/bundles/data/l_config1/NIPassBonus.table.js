// The bonuses for battles on the ladder that players get with the paid track of each tier of the ladder's pass. No pack sells the products in "pId".

export default [
  { id: 1, targetLv: 1, pId: 9001, AtkAdd: 5, TimeAdd: 15 },
  { id: 2, targetLv: 2, pId: 9002, AtkAdd: 10, TimeAdd: 30 },
];
