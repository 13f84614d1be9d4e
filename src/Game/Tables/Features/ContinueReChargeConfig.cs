namespace Proj_pavik;

/// <summary>The reward for a number of days on which the player has bought something.</summary>
public sealed class ContinueReChargeConfig : ConfigRow
{
    /// <summary>The number of days that the reward needs. The rows start at 1 and have no gaps.</summary>
    public int Day;

    /// <summary>The game counts a day only if the player has made more than this number of purchases on it.</summary>
    public int PayCount;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    /// <summary>Returns the row for this number of days; the first row if there is none.</summary>
    public static ContinueReChargeConfig? FindByDayOrFirst(int day)
    {
        var rows = ContinueReChargeConfigDictionary.GetParamList();
        return rows.Find(row => row.Day == day) ?? rows.FirstOrDefault();
    }
}
