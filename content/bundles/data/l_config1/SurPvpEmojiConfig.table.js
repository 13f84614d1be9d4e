// The emojis that both players see during a survival match. Each one is sent to the other player's game, so only rare events show one.

export const names = { icon: "sprite" };

const { UseInterpereProp: disturbing, BeUsedInterpereProp: disturbed, DefenderInterpere: fendedOff, BattleVictory: won, Hurt: hurt, OnHPZero: fallen } = EventEnum;
const inBubble = 0, alone = 1;

export default [
  ["wink", disturbing], ["grin", disturbing], ["angry", disturbed], ["dizzy", disturbed], ["cool", fendedOff], ["phew", fendedOff],
  ["laugh", won], ["rockets", won, alone], ["shock", hurt], ["ouch", hurt], ["cry", fallen], ["lightsOut", fallen, alone],
].map(([name, happened, Type = inBubble], i) => ({ id: i + 1, Type, icon: `${Type === inBubble ? "face" : "sign"}_${name}`, name, Trigger: [happened] }));
