namespace Proj_pavik;

/// <summary>A robot that plays in place of another player; sorted by strength. Chances are of 10000.</summary>
public sealed class PvpRobotConfig : ConfigRow
{
    public int RobotStrength;

    /// <summary>Rows of the player's ships.</summary>
    public int[] ShipIDs = [];

    /// <summary>Its power as a share of the player's, of 10000: least and most.</summary>
    public int[] AtkRange = [];

    /// <summary>Its score, likewise.</summary>
    public int[] RankScoreRange = [];

    public int LossHpRate;
    public int DeathRate;

    /// <summary>One entry a wave.</summary>
    public float[] GetScoreRatio = [];

    /// <summary>One entry a wave.</summary>
    public float[] TimeRatio = [];

    public int UseItemRate;
    public int ItemHitRate;
}
