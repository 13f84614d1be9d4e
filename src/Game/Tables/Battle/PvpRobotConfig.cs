namespace Proj_pavik;

/// <summary>A robot that plays a match in place of another player. The rows are sorted by strength. Chances are in ten-thousandths.</summary>
public sealed class PvpRobotConfig : ConfigRow
{
    public int RobotStrength;

    /// <summary>The ships that the robot can have, as rows of <see cref="PlayerShip"/>.</summary>
    public int[] ShipIDs = [];

    /// <summary>The robot's power as a share of the player's power, in ten-thousandths: the lowest and the highest.</summary>
    public int[] AtkRange = [];

    /// <summary>The robot's score as a share of the player's score, in ten-thousandths: the lowest and the highest.</summary>
    public int[] RankScoreRange = [];

    public int LossHpRate;
    public int DeathRate;

    /// <summary>For each wave, the share of the possible score that the robot reaches.</summary>
    public float[] GetScoreRatio = [];

    /// <summary>For each wave, the factor for the time that the robot needs to destroy the enemies.</summary>
    public float[] TimeRatio = [];

    public int UseItemRate;
    public int ItemHitRate;
}
