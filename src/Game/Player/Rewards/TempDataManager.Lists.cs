namespace Proj_pavik;

public sealed partial class TempDataManager
{
    /// <summary>Reads pairs of item id and count. Returns an empty list if the last item has no count.</summary>
    public static List<UserItemData> SplitRewards(int[] pairs) => pairs.Length % 2 == 0 ? UserItemControl.GetItemList(pairs) : [];

    public static UserTempPackage CreateOnePackage(int itemId, int count) => new(itemId, count);

    /// <summary>Turns items into packages and adds them to the list. Most items become a single package, whatever their count.</summary>
    public static List<UserTempPackage> MakeIdentify(List<UserItemData> items, List<UserTempPackage> into)
    {
        RewardPackages.SplitIntoPackages(items, RewardPackages.SinglePackageTypes, into);
        RewardPackages.ResolveContents(into);
        return into;
    }

    /// <summary>Draws the random items that are otherwise drawn only when the player takes them, so that a window can show what they are.</summary>
    public static List<UserTempPackage> PreIdentify(List<UserTempPackage> packages)
    {
        RewardPackages.DrawDeferredRandomItems(packages);
        return packages;
    }

    public List<UserTempPackage> PreIdentify() => PreIdentify(PendingPackages);

    /// <summary>Merges packages of the same item, unless they contain something individual, such as a piece of equipment.</summary>
    public static List<UserTempPackage> MergePackages(List<UserTempPackage> packages)
    {
        var firsts = new Dictionary<int, UserTempPackage>();
        packages.RemoveAll(package =>
        {
            if (!IsUnreserved(package) || !IsMergedByCount(package.mSTRItem) || firsts.TryAdd(package.mItemID, package))
                return false;
            firsts[package.mItemID].mItemNum = AddWithoutOverflow(firsts[package.mItemID].mItemNum, package.mItemNum);
            return true;
        });
        return packages;
    }

    public void MergePackages() => MergePackages(PendingPackages);

    /// <summary>
    /// Adds up the counts of equal items for display.
    /// Leaves out items that stand for something individual, such as a piece of equipment, so the result must not be given to the player.
    /// </summary>
    public static List<UserItemData> MergePackages(List<UserItemData> items)
    {
        var counts = new OrderedDictionary<int, int>();
        foreach (var item in items)
            if (IsMergedByCount(STRItemDictionary.GetParam(item.ID)))
                counts[item.ID] = AddWithoutOverflow(counts.GetValueOrDefault(item.ID), item.Num);
        return [.. counts.Select(static count => new UserItemData(count.Key, count.Value))];
    }

    /// <summary>Multiplies all waiting rewards that belong to no window, and saves.</summary>
    public void MultiTempPackage(int factor) => MultiTempPackage(PendingPackages.Where(IsUnreserved), factor);

    /// <summary>
    /// Multiplies some of the waiting rewards, and saves.
    /// A piece of equipment brings further pieces of the same kind; a ship, wingman or pilot brings the items that replace a second copy.
    /// </summary>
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
            {
                var newPiece = package.mEquipment is { } piece ? EquipmentRollManager.Generators(piece.equipment) : null;
                PendingPackages.Add(new UserTempPackage(package) { mEquipment = newPiece });
            }
        }

        RewardPackages.ReplaceDuplicates(PendingPackages);
        CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Multiplies the count of one item in the waiting rewards. The result is rounded down.</summary>
    public void MulTargetValue(int itemId, float factor) => MultiplyCounts(PendingPackages.Where(package => package.mItemID == itemId), factor);

    /// <summary>Multiplies the counts of all resources in the waiting rewards, as <see cref="MulTargetValue"/> does for one item, and saves.</summary>
    public void MultiResource(float factor) => MultiResource(PendingPackages, factor);

    /// <inheritdoc cref="MultiResource(float)"/>
    /// <param name="rewards">Some of the waiting rewards.</param>
    public void MultiResource(IEnumerable<UserTempPackage> rewards, float factor)
    {
        MultiplyCounts(rewards.Where(static package => package.mSTRItem?.Type == STRItemType.ToName), factor);
        CloudSaveManager.Instance.SaveToCloud();
    }

    private static bool IsMergedByCount(STRItem? item) => item?.Type is STRItemType.ToName or STRItemType.StrengthenBeforeGame;

    private static int AddWithoutOverflow(int count, int more) => (int)Math.Min((long)count + more, int.MaxValue);

    private static void MultiplyCounts(IEnumerable<UserTempPackage> rewards, float factor)
    {
        foreach (var package in rewards)
            package.mItemNum = (int)(package.mItemNum * factor);
    }
}
