namespace Proj_pavik;

/// <summary>What a pack holds at one stage of the player's progress.</summary>
public sealed class DailyPack : ConfigRow
{
    /// <summary>The pack; rows of one page that share it take each other's place as the player goes on.</summary>
    public int NumKey;

    /// <summary>The lowest stands first.</summary>
    public int Sort;

    /// <summary>From this mission on the pack holds this.</summary>
    public int MissionId;

    /// <summary>The page: 0 every day, 1 videos of a week, 2 the shop.</summary>
    public int packType;

    /// <summary>The item that is paid with, or else the product of the store.</summary>
    public int purchaseType;

    /// <summary>Of the item, or videos for one pack; 0 is free.</summary>
    public int price;

    /// <summary>A day, or a week for videos.</summary>
    public int buyLimitCount;

    /// <summary>Videos a day.</summary>
    public int dailyLeftCount;

    /// <summary>Item and count, in turn.</summary>
    public int[] rewards = [];

    /// <summary>The mission that must have been passed.</summary>
    public int unlockID;

    /// <summary>How many tenths cheaper it is; 0 shows none.</summary>
    public int discount;

    /// <summary>What the pack holds for the player as far as they have come; a row below an earlier one's mission never counts.</summary>
    public static DailyPack? OfPack(int packType, int numKey)
    {
        DailyPack? first = null;
        DailyPack? reached = null;
        var highest = -1;
        foreach (var row in DailyPackDictionary.GetParamList())
        {
            if (row.packType != packType || row.NumKey != numKey)
                continue;
            first ??= row;
            if (row.MissionId < highest)
                continue;
            highest = row.MissionId;
            if (PlayDataManager.Instance.CheckPassWithUnlock(row.MissionId, showMessage: false))
                reached = row;
        }

        return reached ?? first;
    }
}
