namespace Proj_pavik;

/// <summary>One team of enemies within a wave.</summary>
public sealed class ChildWave
{
    /// <summary>Seconds until the next team; below 0, the next one waits until all teams so far are finished.</summary>
    public float WaitTime;

    public int EnemyTeamID;

    public IEnumerable<EnemyConfig> FindEnemies()
        => (EnemyTeamDictionary.GetParam(EnemyTeamID)?.enemyIDs ?? []).Select(EnemyConfigDictionary.GetParam).OfType<EnemyConfig>();
}
