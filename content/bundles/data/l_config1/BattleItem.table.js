// The pickups of a battle and what they do to the ship that takes them.

export const names = {
  ItemDes: "text",
  Sprite: "sprite",
  Prefab: "template Prefabs/Effect/Scene/*",
  FeedBack: "template Prefabs/Effect/Scene/*",
  "BaseActions:BA_AddBuff.values": ["HighAction", null],
};

const take = (name, action, ...values) => ({
  id: pickup[name], ItemDes: `Pickup_${name}`, Sprite: `pickup_${name}`, BaseActions: action ? [{ name: action, values: values.map(String) }] : [],
});

export default [
  { ...take("power", "BA_UpGrade"), FeedBack: "PowerUp" },
  take("repair", "BA_AddHPPer", 15),
  // In survival matches each block also fends off a quarter of the other player's tricks, so four fend off all.
  { ...take("block"), BaseActions: [{ name: "BA_AddBlockShield", values: [] }, { name: "BA_AddDefenseInterpere", values: ["25"] }] },
  take("life", "BA_AddLife"),
  take("salvo", "BA_AddPlayerSkill"),
  take("shield", "BA_AddShield"),

  // The code chooses the actions of these two pickups when they appear. A surprise has one of the stage's effects, and only repairs the ship when no effect is left.
  take("switchShip"),
  take("surprise", "BA_AddHPPer", 10),

  { ...take("fullPower", "BA_AddBuff", action.fullPower), FeedBack: "PowerUp" },

  // Only in survival matches between players
  take("interference", "BA_Interpere"),
];
