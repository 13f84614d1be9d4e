namespace Proj_pavik;

/// <summary>A team of enemies within a wave, and how long the next team waits.</summary>
public sealed class ChildWave
{
    /// <summary>The seconds until the next team comes. If this is below 0, the next team comes only when all earlier teams are gone.</summary>
    public float WaitTime;

    public int EnemyTeamID;

    public IEnumerable<EnemyConfig> FindEnemies()
        => (EnemyTeamDictionary.GetParam(EnemyTeamID)?.enemyIDs ?? []).Select(EnemyConfigDictionary.GetParam).OfType<EnemyConfig>();
}
