using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Players;

/// <summary>Counts how many of each item the player has, including rewards that are not shown yet.</summary>
public static class ItemInventory
{
    // Items whose number grows by itself as time passes.
    private const int MilitaryExperienceItemId = 1007;

    public static Dictionary<int, int> CountItems()
    {
        var counts = new Dictionary<int, int>();
        foreach (var (item, count) in UserDataManager.Instance.RunTimeData.userItem_EncryptList)
            counts[item] = count;
        foreach (var package in TempDataManager.Instance.GetMyTempPackages())
            counts[package.mItemID] = counts.GetValueOrDefault(package.mItemID) + package.mItemNum;
        return counts;
    }

    /// <summary>Lists what the player has gained since an earlier count, without the items that grow by themselves.</summary>
    public static IEnumerable<string> DescribeGains(Dictionary<int, int> before)
        => from now in CountItems()
           where now.Key is not (Energy or MilitaryExperienceItemId) && now.Value > before.GetValueOrDefault(now.Key)
           select $"{now.Value - before.GetValueOrDefault(now.Key)} of {now.Key}";

    public static string FormatItemCounts()
    {
        var counts = CountItems().Where(static count => count.Value != 0).OrderBy(static count => count.Key);
        return string.Join(' ', counts.Select(static count => $"{count.Key}*{count.Value}"));
    }
}
