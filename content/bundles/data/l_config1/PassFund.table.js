// Additional rewards for every fifth mission: one for all players, and one for each of the two tracks that players can buy.

export const names = { rewards: countsOf("STRItem"), stageId: "Mission" };

export const demands = { id: must.count, rewards: must.numbers(6) };

export default fundRows.map(([stageId, ...rewards], i) => ({ id: i + 1, stageId, rewards: rewards.flat(), MissionDes: `${Math.floor(stageId / 1000)}-${stageId % 100}` }));
