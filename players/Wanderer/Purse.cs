using Proj_pavik;

namespace Pavik.Players;

/// <summary>How many of each item the player has, with what waits to be seen.</summary>
public static class Purse
{
    // These grow by themselves.
    private const int Energy = 1000, MilitaryExperience = 1007;

    public static Dictionary<int, int> Count()
    {
        var counts = new Dictionary<int, int>();
        foreach (var (item, count) in UserDataManager.Instance.RunTimeData.userItem_EncryptList)
            counts[item] = count;
        foreach (var package in TempDataManager.Instance.GetMyTempPackages())
            counts[package.mItemID] = counts.GetValueOrDefault(package.mItemID) + package.mItemNum;
        return counts;
    }

    /// <summary>What has come since, but by time alone.</summary>
    public static IEnumerable<string> FindGains(Dictionary<int, int> before)
        => from now in Count()
           where now.Key is not (Energy or MilitaryExperience) && now.Value > before.GetValueOrDefault(now.Key)
           select $"{now.Value - before.GetValueOrDefault(now.Key)} of {now.Key}";

    public static string Write() => string.Join(' ', Count().Where(static count => count.Value != 0).OrderBy(static count => count.Key).Select(static count => $"{count.Key}*{count.Value}"));
}
