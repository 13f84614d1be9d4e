// The wingmen: small craft that fly beside the player's ship.

export const names = {
  ExtraId: countsOf("STRItem"),
  unlockItem: countsOf("STRItem"),
  purchaseInfo: countsOf("STRItem"),
  Name: "text",
  Sprite: "sprite",
  Icon: "sprite",
  MissionID: "Stage",
  Trial: "WingmanStarPro",
  Prefab: "template Prefabs/MiniShip_Player/*",
  Rare: "sprite ShipRare_*",
  "LevelEffects.Key": "sprite prop_*",
};

const craft = (who, more, ...levelEffects) => ({
  id: wingman[who],
  ExtraId: [item[`${who}Pieces`], 10],
  unlockItem: [item[`${who}Pieces`], 10 + 10 * craftClass[who]],
  Name: `Wingman_${who}`,
  Sprite: skillGrades.map(grade => `wingman_${who}${grade}`),
  Icon: `wingman_${who}1`,
  MissionID: trialStage,
  Trial: wingman[who] * 10000 + 5,
  Prefab: who[0].toUpperCase() + who.slice(1),
  Rare: craftClass[who],
  RareColor: craftColour(who),
  LevelEffects: levelEffects,
  // The levels that open the attributes; the last one can only be reached with the highest star.
  Unlock: [5, 10, 15, 20, 35, 55, 80, wingmanTop(wingmanStars)],
  StarMax: wingmanStars,
  WingmanPos: at(0, 0),
  ...more,
});

export default [
  craft("bobbin", {}, gives("attack", 20), gives("wingmen", 30), gives("attack", 30), gives("damage", 5),
    gives("attack", 20), gives("gold", 20), gives("attack", 40), gives("damage", 5)),
  craft("glim", {}, gives("health", 200), gives("health", 250), gives("health", 300), gives("defence", 5),
    gives("health", 200), gives("health", 300), gives("health", 400), gives("defence", 3)),
  // The price is as many diamonds as twenty missions bring.
  craft("sprat", { buyType: 1, purchaseInfo: [item.diamond, 600] }, gives("attack", 20), gives("gold", 30), gives("dodge", 3), gives("gold", 50),
    gives("attack", 20), gives("gold", 50), gives("attack", 40), gives("dodge", 3)),
  craft("oldBell", {}, gives("health", 300), gives("defence", 5), gives("attack", 40), gives("bosses", 20),
    gives("health", 200), gives("bosses", 5), gives("health", 400), gives("defence", 3)),
];
