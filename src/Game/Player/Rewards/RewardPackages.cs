namespace Proj_pavik;

/// <summary>
/// Turns items into reward packages.
/// Decides what the player gets for items that stand for something else, such as a ship or random equipment.
/// </summary>
internal static class RewardPackages
{
    // The limit for items that are given one by one. No real reward has so many, so a higher number is an error.
    private const int MaxSinglePackages = 10000;

    // A random item may turn out to be another random item, and so on. If this takes more steps than this number, the tables are wrong.
    private const int MaxResolveSteps = 20;

    // A pilot's id plus this number is the pilot's first row in PilotStarConfig.
    private const int PilotFirstStarIdOffset = 100;

    private static readonly ItemEffect NoEffect = new();

    /// <summary>The types of items that are given one by one, each as a package of its own.</summary>
    public static readonly STRItemType[] SingleGrantTypes =
        [STRItemType.ChangeToEquipment, STRItemType.PlayerShip, STRItemType.WingMan, STRItemType.RandomItem, STRItemType.PassiveConvert];

    /// <summary>
    /// The types that <see cref="TempDataManager.MakeIdentify"/> splits into single packages;
    /// of other types, one package has the whole count.
    /// </summary>
    public static readonly STRItemType[] SinglePackageTypes = [STRItemType.ChangeToEquipment, STRItemType.RandomItem];

    /// <summary>Turns items into packages. Gift packs are replaced by their contents.</summary>
    public static void SplitIntoPackages(IEnumerable<UserItemData> items, STRItemType[] singly, List<UserTempPackage> packages)
        => SplitIntoPackages(items, singly, packages, []);

    /// <summary>Decides what each package really contains: creates equipment, finds the ship or wingman, and draws random items.</summary>
    public static void ResolveContents(List<UserTempPackage> packages) => ForEach(packages, static package =>
    {
        var draws = 0;
        while (ResolveOnce(package) && draws < MaxResolveSteps)
            draws++;
        if (draws == MaxResolveSteps)
            Log.Error($"Item {package.mItemID} turns into other items again and again, so the player gets it as it is.");
    });

    /// <summary>Draws the random items whose contents are normally decided only when the player takes them.</summary>
    public static void DrawDeferredRandomItems(List<UserTempPackage> packages) => ForEach(packages, static package =>
    {
        if (package.mSTRItem?.Type == STRItemType.PassiveConvert)
            DrawFromPool(package);
    });

    /// <summary>Replaces ships, wingmen and pilots that the player already has, or that are in the list twice, by items such as ship plans.</summary>
    public static void ReplaceDuplicates(List<UserTempPackage> packages)
    {
        var arriving = new HashSet<(STRItemType, int)>();
        foreach (var package in packages.ToArray())
        {
            if (FindReplacementParts(package) is not ([var item, var count, ..], var isOwned))
                continue;
            var isNew = !isOwned && arriving.Add((package.mSTRItem!.Type, package.mWingmanID));
            var doubles = isNew ? package.mItemNum - 1 : package.mItemNum;
            if (doubles < 1)
                continue;
            var parts = package;
            if (isNew)
            {
                package.mItemNum = 1;
                parts = new UserTempPackage(package);
                packages.Add(parts);
            }

            parts.mItemID = item;
            parts.mItemNum = Multiply(count, doubles);
            parts.mWingmanID = 0;
        }
    }

    public static int Multiply(int count, int factor) => (int)Math.Clamp((long)count * factor, int.MinValue, int.MaxValue);

    private static void SplitIntoPackages(IEnumerable<UserItemData> items, STRItemType[] singly, List<UserTempPackage> packages, List<int> openPacks)
    {
        foreach (var item in items)
        {
            if (!STRItemDictionary.QueryObject(item.ID))
            {
                Log.Error($"物品id不存在：{item.ID}");
                continue;
            }

            var package = new UserTempPackage(item.ID, item.Num);
            var type = package.mSTRItem!.Type;
            var packageCount = type == STRItemType.GiftPack || singly.Contains(type) ? item.Num : 1;
            if (item.Num < 0 || packageCount > MaxSinglePackages || openPacks.Contains(item.ID))
            {
                Log.Error($"The game leaves out a reward of {item.Num} of item {item.ID}, "
                    + "because this count is not possible, or because the item is a pack that contains itself.");
                continue;
            }

            if (type == STRItemType.GiftPack)
            {
                openPacks.Add(item.ID);
                for (var i = 0; i < packageCount; i++)
                    SplitIntoPackages(ItemEffectInterpreter.GetGiftPackData(package.mSTRItem.ItemEffectArray), singly, packages, openPacks);
                openPacks.Remove(item.ID);
            }
            else if (singly.Contains(type))
            {
                for (var i = 0; i < packageCount; i++)
                    packages.Add(new UserTempPackage(item.ID, 1));
            }
            else
            {
                packages.Add(package);
            }
        }
    }

    private static void ForEach(List<UserTempPackage> packages, Action<UserTempPackage> change)
    {
        foreach (var package in packages)
        {
            try
            {
                change(package);
            }
            catch (Exception failure)
            {
                // An item that can't be read must not stop the others in the list.
                Log.Error($"The game cannot turn item {package.mItemID} into what it stands for, because its effect cannot be read: {failure.Message}");
            }
        }
    }

    // Returns true if the package has become another item, which then has to be identified as well.
    private static bool ResolveOnce(UserTempPackage package)
    {
        var effect = GetFirstEffect(package);
        switch (package.mSTRItem?.Type)
        {
            case STRItemType.ChangeToEquipment:
                package.mEquipment ??= ItemEffectInterpreter.CreateEquipment(effect);
                return false;
            case STRItemType.PlayerShip when package.mWingmanID == 0:
                package.mWingmanID = ItemEffectInterpreter.GetPlayerShipByEffect(effect);
                return false;
            case STRItemType.WingMan when package.mWingmanID == 0:
                package.mWingmanID = ItemEffectInterpreter.GetWingmanByEffect(effect);
                return false;
            case STRItemType.PilotPlayer:
                package.mWingmanID = ItemEffectInterpreter.GetPilotByEffect(effect);
                return false;
            case STRItemType.RandomItem when effect.key == ItemEffectEnum.AddRandomItem:
                return TrySetItem(package, ItemEffectInterpreter.GetRandomItemDatas(effect));
            case STRItemType.RandomItem when effect.key == ItemEffectEnum.AddInIDSegment:
                return TrySetItem(package, ItemEffectInterpreter.GetItemIDInSegment(effect, package.mItemNum));
            case STRItemType.RandomSameNum:
                return DrawFromPool(package);
            default:
                return false;
        }
    }

    private static bool DrawFromPool(UserTempPackage package)
    {
        var effect = GetFirstEffect(package);
        if (effect.key != ItemEffectEnum.AddRandomItemSameNum)
            return false;
        var drawn = UserItemControl.I.DropPoolManager.GetSinglePoolItem(effect.GetStr(0));
        return TrySetItem(package, new UserItemData(drawn.ID, Multiply(package.mItemNum, drawn.Num)));
    }

    private static bool TrySetItem(UserTempPackage package, UserItemData item)
    {
        if (item.ID == 0)
            return false;
        package.mItemID = item.ID;
        package.mItemNum = item.Num;
        return true;
    }

    private static (int[] Parts, bool IsOwned)? FindReplacementParts(UserTempPackage package) => (package.mSTRItem?.Type, package.mWingmanID) switch
    {
        (STRItemType.PlayerShip, var id) when PlayerShipDictionary.GetParam(id) is { } ship
            => (ship.pieceChange, PlayerShipControl.I.CheckOwnShip(ship.ShipID)),
        (STRItemType.WingMan, var id) when WingmanDictionary.GetParam(id) is { } wingman
            => (wingman.ExtraId, WingmanControl.I.CheckOwnWingman(id)),
        (STRItemType.PilotPlayer, var id) when PilotStarConfigDictionary.GetParam(id + PilotFirstStarIdOffset) is { } pilot
            => (pilot.PieceChange, PilotControl.I.CheckOwnPilot(id)),
        _ => null,
    };

    private static ItemEffect GetFirstEffect(UserTempPackage package) => package.mSTRItem?.ItemEffectArray is [var first, ..] ? first : NoEffect;
}
