namespace Proj_pavik;

/// <summary>A quest of every day.</summary>
public sealed class DailyQuest : ConfigRow
{
    /// <summary>The play counter that is measured.</summary>
    public string key = "";

    /// <summary>1 when the counter goes on over the days.</summary>
    public int type;

    public int unlocktype;

    /// <summary>The activity that it brings.</summary>
    public int activeUp;
}
