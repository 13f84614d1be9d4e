namespace Proj_pavik;

/// <summary>A daily task. The player's progress in it is saved under its <see cref="key"/>.</summary>
/// <remarks>Nothing reads des and rare.</remarks>
public sealed class DailyQuest : ConfigRow
{
    /// <summary>1 if the task is used at all.</summary>
    public int isUsed;

    /// <summary>The description, as the key of a localised text without the "D_" at its beginning. The game inserts <see cref="progress"/> into it.</summary>
    public string name = "";

    public string des = "";

    /// <summary>By how much the counter (<see cref="key"/>) must grow on the same day to complete the task.</summary>
    public int progress;

    /// <summary>The kind of task: 1 if the player has to do something a number of times, 2 if the task only takes some time.</summary>
    public int type;

    public string icon = "";
    public int rare;

    /// <summary>The name of the counter that measures the progress. Each task has a counter of its own.</summary>
    public string key = "";

    /// <summary>Pairs of item id and count.</summary>
    public int[] reward = [];

    /// <summary>The points that the player gets for the task.</summary>
    public int activeUp;

    /// <summary>The row of <see cref="JumpUICheck"/> that leads to where the task can be done.</summary>
    public int JumpId;

    /// <summary>How many seconds the task takes.</summary>
    public int time;

    /// <summary>For tasks that take some time: the tasks that are unlocked when this one is completed.</summary>
    public int[] follow = [];

    /// <summary>The position in the list; tasks with a higher number come first.</summary>
    public int weight;

    /// <summary>1 for tasks that are open every day. All others have to be unlocked by another task; those with 2 are locked again on each new day.</summary>
    public int unlocktype;
}
