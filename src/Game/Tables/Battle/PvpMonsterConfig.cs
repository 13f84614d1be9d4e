namespace Proj_pavik;

/// <summary>What an enemy is worth, under the id of its danger.</summary>
public sealed class PvpMonsterConfig : ConfigRow
{
    public int KillScore;

    /// <summary>Seconds that a robot needs for it.</summary>
    public float KillTime;

    /// <summary>For kill streaks, in every mode.</summary>
    public int Score;
}
