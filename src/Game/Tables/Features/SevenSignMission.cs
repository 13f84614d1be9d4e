namespace Proj_pavik;

/// <summary>A task for one of the player's first seven days. The rows are sorted by day.</summary>
public sealed class SevenSignMission : ConfigRow
{
    /// <summary>
    /// What the task counts: the name of a play counter, "C_PassStage" for winning a certain stage,
    /// or "A_SevenDaySignLoginGame" for the number of the present day.
    /// </summary>
    public string Type = "";

    /// <summary>The key of a localised text. For missions without a certain stage, {0} in the text is replaced by <see cref="Count"/>.</summary>
    public string lang_ID = "";

    /// <summary>The number that the player must reach.</summary>
    public int Count;

    /// <summary>The points that the player gets for the mission.</summary>
    public int Score;

    /// <summary>The day to which the mission belongs, from 1 to 7.</summary>
    public int Day;

    /// <summary>An item and its count.</summary>
    public int[] Reward = [];

    /// <summary>The stage that the player has to win, if the type is "C_PassStage".</summary>
    public int StageId;

    /// <summary>The row of <see cref="JumpUICheck"/> that leads to where the player can work on the mission.</summary>
    public int JumpId;
}
