namespace Proj_pavik;

/// <summary>Tells which boss a battle leads to.</summary>
public static class StageBoss
{
    /// <summary>The first that comes, none where none does.</summary>
    public static EnemyConfig? Find(Stage stage)
        => stage.enemyTeamIDs.SelectMany(static wave => wave.ChildWaves)
            .SelectMany(static team => EnemyTeamDictionary.GetParam(team.EnemyTeamID)?.enemyIDs ?? [])
            .Select(static enemy => EnemyConfigDictionary.GetParam(enemy))
            .FirstOrDefault(static enemy => enemy is { IsBoss: 1 });
}
