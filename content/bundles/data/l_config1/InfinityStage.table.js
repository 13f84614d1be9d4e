// The difficulties of the infinity mode.

export const names = { missionId: "Stage" };

export default infinityLevels().map(({ id, stage, step }) => ({ id, waveCount: infinityWaves.length, playerRank: even(powerOf(step)), playerRankFactor: 1000, missionId: stage }));
