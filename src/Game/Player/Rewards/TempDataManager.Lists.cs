namespace Proj_pavik;

public sealed partial class TempDataManager
{
    /// <summary>From item and count, in turn; nothing when one of them has no count.</summary>
    public static List<UserItemData> SplitRewards(int[] pairs) => pairs.Length % 2 == 0 ? UserItemControl.GetItemList(pairs) : [];

    public static UserTempPackage CreateOnePackage(int itemId, int count) => new(itemId, count);

    /// <summary>Adds the packages that the items make to a list of one's own, where most of them stay whole.</summary>
    public static List<UserTempPackage> MakeIdentify(List<UserItemData> items, List<UserTempPackage> into)
    {
        RewardPackages.Split(items, RewardPackages.ListedSingly, into);
        RewardPackages.Identify(into);
        return into;
    }

    /// <summary>Draws what would only become something when it is taken.</summary>
    public static List<UserTempPackage> PreIdentify(List<UserTempPackage> packages)
    {
        RewardPackages.Convert(packages);
        return packages;
    }

    public List<UserTempPackage> PreIdentify() => PreIdentify(Pending);

    /// <summary>Puts those packages of the same item together that are only a count.</summary>
    public static List<UserTempPackage> MergePackages(List<UserTempPackage> packages)
    {
        var firsts = new Dictionary<int, UserTempPackage>();
        packages.RemoveAll(package =>
        {
            if (!HasNoWindow(package) || !IsCount(package.mSTRItem) || firsts.TryAdd(package.mItemID, package))
                return false;
            firsts[package.mItemID].mItemNum = Add(firsts[package.mItemID].mItemNum, package.mItemNum);
            return true;
        });
        return packages;
    }

    public void MergePackages() => MergePackages(Pending);

    /// <summary>The sums of those items that are only a count. The others are left out, so this is to be shown and never to be given.</summary>
    public static List<UserItemData> MergePackages(List<UserItemData> items)
    {
        var counts = new OrderedDictionary<int, int>();
        foreach (var item in items)
            if (IsCount(STRItemDictionary.GetParam(item.ID)))
                counts[item.ID] = Add(counts.GetValueOrDefault(item.ID), item.Num);
        return [.. counts.Select(static count => new UserItemData(count.Key, count.Value))];
    }

    /// <summary>Has everything that waits and belongs to no window come so many times, and saves.</summary>
    public void MultiTempPackage(int factor) => MultiTempPackage(Pending.Where(HasNoWindow), factor);

    /// <summary>Has some of what waits come so many times, and saves: counts grow, and each piece of equipment gets others beside it. Nobody comes twice, but as what he becomes.</summary>
    public void MultiTempPackage(IEnumerable<UserTempPackage> rewards, int factor)
    {
        foreach (var package in rewards.ToArray())
        {
            if (package.mSTRItem?.Type is < STRItemType.GiftPack or > STRItemType.RandomItem)
            {
                package.mItemNum = RewardPackages.Multiply(package.mItemNum, factor);
                continue;
            }

            for (var copies = 1; copies < factor; copies++)
                Pending.Add(new UserTempPackage(package) { mEquipment = package.mEquipment is { } piece ? EquipmentRollManager.Generators(piece.equipment) : null });
        }

        RewardPackages.ChangeDoubles(Pending);
        CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Has that item come so many times; parts of one are lost.</summary>
    public void MulTargetValue(int itemId, float factor) => Multiply(Pending.Where(package => package.mItemID == itemId), factor);

    /// <summary>As <see cref="MulTargetValue"/>, for all resources; it saves, too.</summary>
    public void MultiResource(float factor) => MultiResource(Pending, factor);

    /// <inheritdoc cref="MultiResource(float)"/>
    /// <param name="rewards">Some of what waits.</param>
    public void MultiResource(IEnumerable<UserTempPackage> rewards, float factor)
    {
        Multiply(rewards.Where(static package => package.mSTRItem?.Type == STRItemType.ToName), factor);
        CloudSaveManager.Instance.SaveToCloud();
    }

    private static bool IsCount(STRItem? item) => item?.Type is STRItemType.ToName or STRItemType.StrengthenBeforeGame;

    private static int Add(int count, int more) => (int)Math.Min((long)count + more, int.MaxValue);

    private static void Multiply(IEnumerable<UserTempPackage> rewards, float factor)
    {
        foreach (var package in rewards)
            package.mItemNum = (int)(package.mItemNum * factor);
    }
}
