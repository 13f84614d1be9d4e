namespace Proj_pavik;

/// <summary>A pack of the shop. Its contents depend on the player's progress: there is a row for each stage.</summary>
public sealed class DailyPack : ConfigRow
{
    /// <summary>The number of the pack. If several rows have the same number, the game uses one of them, depending on the player's progress.</summary>
    public int NumKey;

    /// <summary>The position in the list; the lowest number comes first.</summary>
    public int Sort;

    /// <summary>The mission from which on the game uses this row for the pack.</summary>
    public int MissionId;

    /// <summary>The page on which the pack is shown: 0 for daily packs, 1 for weekly packs that need videos, 2 for the shop.</summary>
    public int packType;

    /// <summary>The item with which the player pays; if there is no such item, the product of the store.</summary>
    public int purchaseType;

    /// <summary>The price: a count of the item, or the number of videos for one pack; 0 if the pack is free.</summary>
    public int price;

    /// <summary>How many times the player can get the pack: per day, or per week for packs that need videos.</summary>
    public int buyLimitCount;

    /// <summary>How many videos for the pack the player can watch per day.</summary>
    public int dailyLeftCount;

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewards = [];

    /// <summary>The mission that the player must have won.</summary>
    public int unlockID;

    /// <summary>The discount that the game shows, in tenths; 0 for none.</summary>
    public int discount;

    /// <summary>Returns the row of a pack for the player's present progress. A row whose mission is lower than that of an earlier row is never used.</summary>
    public static DailyPack? FindCurrentRow(int packType, int numKey)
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
