namespace Proj_pavik;

/// <summary>The score for destroying an enemy. The id is the enemy's degree of danger (<see cref="EnemyConfig.Risk"/>).</summary>
public sealed class PvpMonsterConfig : ConfigRow
{
    public int KillScore;

    /// <summary>How many seconds a robot needs to destroy the enemy.</summary>
    public float KillTime;

    /// <summary>The score that the enemy adds to a kill streak. This score is used in all modes, not only in matches.</summary>
    public int Score;
}
