namespace Proj_pavik;

/// <summary>Finds the boss of a stage.</summary>
public static class StageBoss
{
    /// <summary>Returns the first boss of the stage, or null if there is none.</summary>
    /// <param name="firstWave">The index of the first wave that counts.</param>
    public static EnemyConfig? Find(Stage stage, int firstWave = 0)
        => stage.enemyTeamIDs.Skip(firstWave).SelectMany(static wave => wave.ChildWaves)
            .SelectMany(static team => EnemyTeamDictionary.GetParam(team.EnemyTeamID)?.enemyIDs ?? [])
            .Select(static enemy => EnemyConfigDictionary.GetParam(enemy))
            .FirstOrDefault(static enemy => enemy is { IsBoss: 1 });
}
