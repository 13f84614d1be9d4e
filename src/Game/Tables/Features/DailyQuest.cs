namespace Proj_pavik;

/// <summary>A quest of every day; what the player has done of it is kept under its <see cref="key"/>.</summary>
/// <remarks>Nothing reads des and rare.</remarks>
public sealed class DailyQuest : ConfigRow
{
    /// <summary>1 when it is offered at all.</summary>
    public int isUsed;

    /// <summary>A text's key without "D_" in front; the text has a place for <see cref="progress"/>.</summary>
    public string name = "";

    public string des = "";

    /// <summary>How much the play counter must grow in a day.</summary>
    public int progress;

    /// <summary>1 waits for a play counter, 2 for time.</summary>
    public int type;

    public string icon = "";
    public int rare;

    /// <summary>The play counter that is measured; unlike that of any other quest.</summary>
    public string key = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] reward = [];

    /// <summary>The activity that it brings.</summary>
    public int activeUp;

    /// <summary>The way to where it can be done.</summary>
    public int JumpId;

    /// <summary>Seconds that it takes.</summary>
    public int time;

    /// <summary>Quests that it opens when it took time.</summary>
    public int[] follow = [];

    /// <summary>The highest stands first.</summary>
    public int weight;

    /// <summary>1 is open every day; others must be opened by a quest, and 2 closes again at midnight.</summary>
    public int unlocktype;
}
