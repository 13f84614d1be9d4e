namespace Proj_pavik;

/// <summary>A mission of a player's first seven days. Rows come in the order of their days.</summary>
public sealed class SevenSignMission : ConfigRow
{
    /// <summary>The play counter that is measured, "C_PassStage" for one stage, or "A_SevenDaySignLoginGame" for the day that it is, from 1 on.</summary>
    public string Type = "";

    /// <summary>A text's key; without a stage, {0} in it is the goal.</summary>
    public string lang_ID = "";

    /// <summary>The goal.</summary>
    public int Count;

    /// <summary>The points that it brings.</summary>
    public int Score;

    /// <summary>1 to 7.</summary>
    public int Day;

    /// <summary>An item and its count.</summary>
    public int[] Reward = [];

    /// <summary>The stage to pass, for "C_PassStage".</summary>
    public int StageId;

    /// <summary>The row of <see cref="JumpUICheck"/> that leads to where it can be done.</summary>
    public int JumpId;
}
