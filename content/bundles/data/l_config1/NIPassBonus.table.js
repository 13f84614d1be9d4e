// What a tier of the infinity pass adds on the ladder, once its second track is open. No pack has these numbers.

export default [
  { id: 1, targetLv: 1, pId: 9001, AtkAdd: 5, TimeAdd: 15 },
  { id: 2, targetLv: 2, pId: 9002, AtkAdd: 10, TimeAdd: 30 },
];
