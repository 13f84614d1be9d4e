// What an enemy is worth, by its danger (EnemyConfig.Risk).

export default [[1, 10, 0.8, 1], [2, 30, 1.8, 2], [3, 50, 3, 3], [4, 90, 5, 5], [5, 150, 8, 8], [6, 500, 30, 15]]
  .map(([id, KillScore, KillTime, Score]) => ({ id, KillScore, KillTime, Score }));
