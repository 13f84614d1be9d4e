// The points for destroying an enemy, and the seconds that robots need for it, by how dangerous the enemy is (EnemyConfig.Risk).

export default [[1, 100, 0.8, 1], [2, 300, 1.8, 2], [3, 500, 3, 3], [4, 900, 5, 5], [5, 1500, 8, 8], [6, 5000, 30, 15]]
  .map(([id, KillScore, KillTime, Score]) => ({ id, KillScore, KillTime, Score }));
