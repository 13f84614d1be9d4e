// Missions of a player's first seven days.

export const names = { lang_ID: "text", Reward: countsOf("STRItem"), StageId: "Mission", JumpId: "JumpUICheck" };

export const demands = {
  Day: must.both(must.stepFrom(1), must.within(1, 7)),
  Reward: must.numbers(2),
  StageId: (stage = 0, i, _, rows) => (stage > 0) !== (rows[i].Type === "C_PassStage") && "should be there for \"C_PassStage\" and for nothing else",
};
