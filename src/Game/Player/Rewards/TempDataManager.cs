using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Rewards that wait to be shown and taken, and the mails kept on the device.</summary>
public sealed partial class TempDataManager : Singleton<TempDataManager>
{
    // Only items that bring each other go on for longer.
    private const int MostGrants = 20;

    private TempRunTimeData data = new();
    private bool isGranting;
    private ItemWayInfo? nextGrant;

    /// <summary>Among what waits is something that was not taken in time.</summary>
    public bool HasLeftOver { get; private set; }

    private List<UserTempPackage> Pending => data.UserTempPackageList;

    /// <summary>What waited before is in the save that it belongs to, and does not come into this one.</summary>
    public void OnInit(TempSaveData? saved, bool isNewSave) => data = saved is null ? new TempRunTimeData() : new TempRunTimeData(saved);

    public TempSaveData OnSave() => data.ToSave();

    /// <summary>Everything that waits; always the same list until another save is loaded.</summary>
    public List<UserTempPackage> GetMyTempPackages() => Pending;

    /// <summary>Shows the rewards, and gives them once the player has seen them. What waited before is taken first.</summary>
    /// <param name="way">How the statistics know them.</param>
    /// <param name="video">Doubles them; 0 for none.</param>
    public void Give(IReadOnlyList<UserItemData> rewards, ItemWayInfo way, int video = 0)
    {
        AddTempPackages(rewards, keepPending: false);
        // Of several rewards at once, each thing is shown with its sum.
        MergePackages();
        ShowRewardsUI(way, canDouble: video != 0, video);
    }

    /// <inheritdoc cref="Give(IReadOnlyList{UserItemData}, ItemWayInfo, int)"/>
    /// <param name="pairs">Items and counts by turns, as rows have them.</param>
    public void Give(int[] pairs, ItemWayInfo way) => Give(SplitRewards(pairs), way);

    /// <summary>Gives what was not taken in time. It is the player's now, whether or not the window comes that shows it at home.</summary>
    public void GiveLeftOver(IReadOnlyList<UserItemData> rewards, ItemWayInfo way)
    {
        if (rewards.Count == 0)
            return;
        // Goals that were reached just before are shown with it.
        AddTempPackages(rewards, keepPending: true);
        MergePackages();
        HasLeftOver = true;
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.SevenDay, () => ShowRewardsUI(way), onHide: null, first: false);
    }

    /// <param name="keepPending">Whether rewards that wait already go on waiting; else they are taken first.</param>
    /// <returns>Everything that waits.</returns>
    public List<UserTempPackage> AddTempPackages(IReadOnlyList<UserItemData> items, bool keepPending)
    {
        TakeEarlier(keepPending);
        // What the packs among them do beside may add rewards of its own.
        var packages = new List<UserTempPackage>();
        RewardPackages.Split(items, RewardPackages.GivenSingly, packages);
        Pending.AddRange(packages);
        RewardPackages.Identify(Pending);
        RewardPackages.ChangeDoubles(Pending);
        return Pending;
    }

    /// <inheritdoc cref="AddTempPackages(IReadOnlyList{UserItemData}, bool)"/>
    public List<UserTempPackage> AddTempPackages(UserItemData item, bool keepPending = false) => AddTempPackages([item], keepPending);

    /// <summary>Adds packages as they are.</summary>
    /// <inheritdoc cref="AddTempPackages(IReadOnlyList{UserItemData}, bool)"/>
    public List<UserTempPackage> AddTempPackages(List<UserTempPackage> packages, bool keepPending)
    {
        if (TakeEarlier(keepPending))
            CLog.Error("领取了缓冲背包物品");
        Pending.AddRange(packages);
        RewardPackages.ChangeDoubles(Pending);
        return Pending;
    }

    /// <summary>Shows what waits; closing the window takes it. What a video would double is doubled at once for whoever sees none.</summary>
    /// <returns>The window, if it is open already.</returns>
    public UniversalRewardUI? ShowRewardsUI(ItemWayInfo way, bool canDouble = false, int videoID = 1001, bool isHangup = false, int time = 0, string tips = "")
    {
        if (Pending.Count == 0)
            return null;
        if (canDouble && !isHangup && VideoGifts.TryTake(videoID))
        {
            (canDouble, way) = (false, way.Doubled);
            MultiTempPackage(2);
        }

        var windows = FerroxEntry.GetModule<UIModule>();
        if (Pending is [{ mSTRItem.Type: STRItemType.WingMan or STRItemType.PlayerShip } only])
        {
            var isShip = only.mSTRItem.Type == STRItemType.PlayerShip;
            windows.Show<GetShipUI>(only.mSTRItem.Type, isShip ? PlayerShipDictionary.GetParam(only.mWingmanID) : WingmanDictionary.GetParam(only.mWingmanID));
            ObtainMyTempPackage(way);
            return null;
        }

        // What an item brings while it is taken is taken with it.
        if (isGranting)
        {
            ObtainMyTempPackage(way);
            return null;
        }

        if (windows.GetUI<UniversalRewardUI>() is { } open)
        {
            if (!open.IsSmall || IsStripEnough())
            {
                if (open.isInstance)
                    open.Follow(way);
                return open;
            }

            open.MakeRoom();
        }

        PopUpManager.Instance.RegistPopUpPages(isHangup ? PopUpEnum.HangUp : PopUpEnum.Universal, Show, onHide: null, first: true);
        return windows.GetUI<UniversalRewardUI>();

        // Somebody may have taken them by then.
        void Show()
        {
            if (Pending.Count > 0)
                windows.Show<UniversalRewardUI>(way, canDouble, videoID, isHangup, time, tips, IsStripEnough());
        }

        // Rest, thanks and seasons are worth a look, and so is whatever a video brings more of.
        bool IsStripEnough() => !isHangup && tips.Length == 0 && !(canDouble && SDKExtension.IsOpen(SDKOpenFunction.AdsVideo)) && Pending.TrueForAll(static reward => IsSmall(reward.mSTRItem));
    }

    /// <summary>Takes everything that waits, and saves.</summary>
    public void ObtainMyTempPackage(ItemWayInfo way)
    {
        if (Grant(way))
            CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Takes everything that waits, for whoever has more to do before the save that keeps it.</summary>
    /// <returns>False while rewards are being taken already; these follow them.</returns>
    public bool Grant(ItemWayInfo way)
    {
        // Items that take effect may bring further rewards, and want them taken: those follow when these are done.
        nextGrant = way;
        if (isGranting)
            return false;
        isGranting = true;
        try
        {
            for (var grants = 0; nextGrant is { } current && grants < MostGrants; grants++)
            {
                nextGrant = null;
                GrantPackages(current);
            }

            if (nextGrant is not null)
                Log.Error($"Rewards bring each other on and on; {Pending.Count} of them wait until others are taken.");
        }
        finally
        {
            isGranting = false;
        }

        return true;
    }

    /// <summary>Takes what an earlier run of the game left waiting.</summary>
    public void ObtainSaveData()
    {
        if (Pending.Count > 0)
            ObtainMyTempPackage(ItemWayInfo.Default);
    }

    private static bool IsSmall(STRItem? item) => item?.Type is not (STRItemType.ChangeToEquipment or STRItemType.PlayerShip or STRItemType.WingMan or STRItemType.PilotPlayer);

    private static void Grant(UserTempPackage package, ItemWayInfo way)
    {
        switch (package.mSTRItem?.Type)
        {
            case STRItemType.ChangeToEquipment:
                if (package.mEquipment is { } piece)
                    EquipmentControl.I.AddEquipment(piece);
                break;
            case STRItemType.PlayerShip:
                if (PlayerShipDictionary.GetParam(package.mWingmanID) is { } ship)
                    PlayerShipControl.I.UnlockShip(ship.ShipID, 1, 1);
                break;
            case STRItemType.WingMan:
                WingmanControl.I.AddWingman(package.mWingmanID, way);
                break;
            case STRItemType.PilotPlayer:
                // The second time as badges.
                for (var i = 0; i < package.mItemNum; i++)
                    PilotControl.I.UnlockPilot(package.mWingmanID, 1, 1);
                break;
            case var type:
                UserItemControl.I.AddItem(package.mItemID, package.mItemNum, way, autoConsume: type == STRItemType.ToName);
                break;
        }
    }

    private bool TakeEarlier(bool keepPending)
    {
        // Whoever brings the next ones has marked them as taken, so nothing is saved before they are here.
        return !keepPending && !isGranting && Pending.Count > 0 && Grant(ItemWayInfo.Default);
    }

    private void GrantPackages(ItemWayInfo way)
    {
        RewardPackages.Convert(Pending);
        RewardPackages.Identify(Pending);
        // Taken out first: nothing is given twice, whatever the items do.
        UserTempPackage[] packages = [.. Pending];
        Pending.Clear();
        HasLeftOver = false;
        foreach (var package in packages)
        {
            try
            {
                Grant(package, way);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"the grant of {package.mItemNum} of item {package.mItemID}");
            }
        }
    }
}
