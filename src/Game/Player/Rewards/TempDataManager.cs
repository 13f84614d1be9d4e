namespace Proj_pavik;

/// <summary>Rewards that wait to be shown and taken, and the mails kept on the device.</summary>
public sealed class TempDataManager : Singleton<TempDataManager>
{
    public void OnInit(TempSaveData? saved, bool isNewSave) { }

    public TempSaveData OnSave() => new();

    /// <summary>From item and count, in turn; nothing when one of them has no count.</summary>
    public static List<UserItemData> SplitRewards(int[] pairs) => [];

    /// <param name="keepPending">Whether rewards that wait already go on waiting; else they are taken first.</param>
    /// <returns>Everything that waits.</returns>
    public List<UserTempPackage> AddTempPackages(IReadOnlyList<UserItemData> items, bool keepPending) => [];

    public List<UserTempPackage> AddTempPackages(UserItemData item, bool keepPending) => AddTempPackages([item], keepPending);

    public void MergePackages() { }

    /// <summary>Shows what waits; closing the window takes it.</summary>
    public BaseUI? ShowRewardsUI(ItemWayInfo way, bool canDouble = false, int videoID = 1001, bool isHangup = false, int time = 0, string tips = "") => null;

    /// <summary>Takes everything that waits, and saves.</summary>
    public void ObtainMyTempPackage(ItemWayInfo way) { }

    /// <summary>Takes what an earlier run of the game left waiting.</summary>
    public void ObtainSaveData() { }
}
