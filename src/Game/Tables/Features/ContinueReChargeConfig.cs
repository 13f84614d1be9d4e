namespace Proj_pavik;

/// <summary>The reward for buying on one more day.</summary>
public sealed class ContinueReChargeConfig : ConfigRow
{
    /// <summary>From 1, rising without gaps.</summary>
    public int Day;

    /// <summary>A day counts once more purchases than this were made.</summary>
    public int PayCount;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>The row of that day; the first one when it has none.</summary>
    public static ContinueReChargeConfig? OfDay(int day)
    {
        var rows = ContinueReChargeConfigDictionary.GetParamList();
        return rows.Find(row => row.Day == day) ?? rows.FirstOrDefault();
    }
}
