// Missions that pay once more, to everybody and to those who bought a track of the fund.

export const names = { rewards: countsOf("STRItem"), stageId: "Mission" };

export const demands = { id: must.count, rewards: must.numbers(6) };

export default fundRows.map(([stageId, ...rewards], i) => ({ id: i + 1, stageId, rewards: rewards.flat(), MissionDes: `${Math.floor(stageId / 1000)}-${stageId % 100}` }));
