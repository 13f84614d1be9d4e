// What players of survival matches can do to each other. How often each is offered stands in ConstSettingConfig, SurPvpInterpereRandom.

export const names = { BuffIcon: "sprite", BuffName: "text", BuffDes: "text", BuffEffect: "HighAction", BuffShowTxt: "text" };

export default ["harbourFog", "jammedGuns", "dampPowder", "stiffLoaders", "thinHull", "shortNet", "heavySwell", "slowLeak"].map((name, i) => ({
  id: i + 1, BuffIcon: `buff_${name}`, BuffName: `Skill_${name}`, BuffDes: `Skill_${name}_Des`, BuffEffect: action[name], BuffShowTxt: `Trick_${name}`,
}));
