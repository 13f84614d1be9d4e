namespace Proj_pavik;

/// <summary>Tells which boss a battle leads to.</summary>
public static class StageBoss
{
    /// <summary>The first that comes, none where none does.</summary>
    /// <param name="firstWave">Those before it are over.</param>
    public static EnemyConfig? Find(Stage stage, int firstWave = 0)
        => stage.enemyTeamIDs.Skip(firstWave).SelectMany(static wave => wave.ChildWaves)
            .SelectMany(static team => EnemyTeamDictionary.GetParam(team.EnemyTeamID)?.enemyIDs ?? [])
            .Select(static enemy => EnemyConfigDictionary.GetParam(enemy))
            .FirstOrDefault(static enemy => enemy is { IsBoss: 1 });
}
