using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Rewards that were earned but not yet shown and given to the player. Also stores the player's mails.</summary>
public sealed partial class TempDataManager : Singleton<TempDataManager>
{
    // A reward may bring further ones, which are given in the next round. If that takes more rounds than this, the items bring each other endlessly.
    private const int MaxGrantRounds = 20;

    private TempRunTimeData data = new();
    private bool isGranting;
    private ItemWayInfo? nextGrantReason;
    private int lastChangeEventFrame = -1;

    private List<UserTempPackage> PendingPackages => data.UserTempPackageList;

    /// <summary>Loads the waiting rewards from a save. Rewards that were waiting before belong to the former save and are dropped.</summary>
    public void OnInit(TempSaveData? saved, bool isNewSave) => data = saved is null ? new TempRunTimeData() : new TempRunTimeData(saved);

    public TempSaveData OnSave() => data.ToSave();

    /// <summary>All waiting rewards. Callers get the stored list, not a copy. It is replaced only when another save is loaded.</summary>
    public List<UserTempPackage> GetMyTempPackages() => PendingPackages;

    /// <summary>Shows the rewards, and gives them once the player has seen them.</summary>
    /// <param name="way">The reason why the player gets the rewards.</param>
    /// <param name="video">The id of the video that can double the rewards; 0 for none.</param>
    public void ShowAndGive(IReadOnlyList<UserItemData> rewards, ItemWayInfo way, int video = 0)
    {
        AddTempPackages(rewards, keepPending: false);
        // Adds up equal items, so that each is shown once, with its sum.
        MergePackages();
        ShowRewardsUI(way, canDouble: video != 0, video);
    }

    /// <inheritdoc cref="ShowAndGive(IReadOnlyList{UserItemData}, ItemWayInfo, int)"/>
    /// <param name="pairs">Pairs of item id and count, as rows have them.</param>
    public void ShowAndGive(int[] pairs, ItemWayInfo way) => ShowAndGive(SplitRewards(pairs), way);

    /// <param name="keepPending">Whether earlier rewards go on waiting. If not, the player first gets those that aren't reserved for a window.</param>
    /// <returns>All waiting rewards.</returns>
    public List<UserTempPackage> AddTempPackages(IReadOnlyList<UserItemData> items, bool keepPending)
    {
        GrantEarlierRewardsUnlessKept(keepPending);
        // Split fills a list of its own, because gift packs may add further rewards to PendingPackages while they are opened.
        var packages = new List<UserTempPackage>();
        RewardPackages.SplitIntoPackages(items, RewardPackages.SingleGrantTypes, packages);
        PendingPackages.AddRange(packages);
        RewardPackages.ResolveContents(PendingPackages);
        RewardPackages.ReplaceDuplicates(PendingPackages);
        SendChangeEventOncePerFrame();
        return PendingPackages;
    }

    /// <inheritdoc cref="AddTempPackages(IReadOnlyList{UserItemData}, bool)"/>
    public List<UserTempPackage> AddTempPackages(UserItemData item, bool keepPending = false) => AddTempPackages([item], keepPending);

    /// <summary>Adds packages to the waiting rewards without changing them.</summary>
    /// <inheritdoc cref="AddTempPackages(IReadOnlyList{UserItemData}, bool)"/>
    public List<UserTempPackage> AddTempPackages(List<UserTempPackage> packages, bool keepPending)
    {
        if (GrantEarlierRewardsUnlessKept(keepPending))
            CLog.Error("领取了缓冲背包物品");
        PendingPackages.AddRange(packages);
        RewardPackages.ReplaceDuplicates(PendingPackages);
        SendChangeEventOncePerFrame();
        return PendingPackages;
    }

    /// <summary>
    /// Shows the waiting rewards, and gives them when the window closes.
    /// What a video could double is doubled at once for players who see no videos.
    /// </summary>
    /// <returns>The window, if it is open already.</returns>
    public UniversalRewardUI? ShowRewardsUI(ItemWayInfo way, bool canDouble = false, int videoID = 1001, bool isHangup = false, int time = 0, string tips = "")
    {
        if (!PendingPackages.Exists(IsUnreserved))
            return null;
        if (canDouble && !isHangup && VideoGifts.TryClaimWithoutVideo(videoID))
        {
            canDouble = false;
            way = way.ForDoubledReward;
            MultiTempPackage(2);
        }

        var windows = FerroxEntry.GetModule<UIModule>();
        if (PendingPackages.FindAll(IsUnreserved) is [{ mSTRItem.Type: STRItemType.WingMan or STRItemType.PlayerShip } only])
        {
            var isShip = only.mSTRItem.Type == STRItemType.PlayerShip;
            windows.Show<GetShipUI>(only.mSTRItem.Type, isShip ? PlayerShipDictionary.GetParam(only.mWingmanID) : WingmanDictionary.GetParam(only.mWingmanID));
            ObtainMyTempPackage(way);
            return null;
        }

        // If an item brings further rewards while it is being given, they are given together with it, without a window.
        if (isGranting)
        {
            ObtainMyTempPackage(way);
            return null;
        }

        // Other rewards that weren't shown yet are shown together with these.
        var shown = ReserveFor<UniversalRewardUI>(way);
        if (windows.GetUI<UniversalRewardUI>() is { } open)
        {
            if (!open.IsSmall || CanUseSmallStrip())
            {
                if (open.isInstance)
                    open.Refresh();
                return open;
            }

            open.CloseWithoutGiving();
        }

        PopUpManager.Instance.RegistPopUpPages(isHangup ? PopUpEnum.HangUp : PopUpEnum.Universal, Show, onHide: null, first: true);
        return windows.GetUI<UniversalRewardUI>();

        // The window may open later, when the player has already got the rewards.
        void Show()
        {
            if (shown.Any())
                windows.Show<UniversalRewardUI>(way, canDouble, videoID, isHangup, time, tips, CanUseSmallStrip());
        }

        // The small strip is not used for rewards of the time away from the game, for rewards with a text of their own, or if a video can double them.
        bool CanUseSmallStrip()
            => !isHangup
                && tips.Length == 0
                && !(canDouble && SDKExtension.IsOpen(SDKOpenFunction.AdsVideo))
                && shown.All(static reward => FitsSmallRewardStrip(reward.mSTRItem));
    }

    /// <summary>Gives the player all waiting rewards that aren't reserved for a window, and saves.</summary>
    public void ObtainMyTempPackage(ItemWayInfo way)
    {
        if (TryGrantUnreserved(way))
            CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Gives the player all waiting rewards, also reserved ones. Used for rewards of an earlier run, and when the player leaves home.</summary>
    public void ObtainSaveData()
    {
        Unreserve(static _ => true);
        if (PendingPackages.Count > 0)
            ObtainMyTempPackage(ItemWayInfo.Default);
    }

    private static bool FitsSmallRewardStrip(STRItem? item)
        => item?.Type is not (STRItemType.ChangeToEquipment or STRItemType.PlayerShip or STRItemType.WingMan or STRItemType.PilotPlayer);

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
                // A pilot that the player already has becomes badges.
                for (var i = 0; i < package.mItemNum; i++)
                    PilotControl.I.UnlockPilot(package.mWingmanID, 1, 1);
                break;
            case var type:
                UserItemControl.I.AddItem(package.mItemID, package.mItemNum, way, autoConsume: type == STRItemType.ToName);
                break;
        }
    }

    private bool GrantEarlierRewardsUnlessKept(bool keepPending)
    {
        // Doesn't save: the caller has already marked the next rewards as taken, but they aren't in the list yet and would be missing from the save.
        return !keepPending && !isGranting && PendingPackages.Exists(IsUnreserved) && TryGrantUnreserved(ItemWayInfo.Default);
    }

    // Returns false if other rewards are being given at the moment; the new ones follow after them.
    private bool TryGrantUnreserved(ItemWayInfo way)
    {
        // An item's effect may bring further rewards and call this method again; they are given after the current ones.
        nextGrantReason = way;
        if (isGranting)
            return false;
        isGranting = true;
        try
        {
            for (var grants = 0; nextGrantReason is { } current && grants < MaxGrantRounds; grants++)
            {
                nextGrantReason = null;
                GrantPackages(current);
            }

            if (nextGrantReason is not null)
                Log.Error($"Each reward gives another one, so {PendingPackages.Count} rewards now wait until the player gets the next ones.");
        }
        finally
        {
            isGranting = false;
        }

        return true;
    }

    // At home, this event makes the game save. Otherwise a player who quits now could lose the rewards, or draw again and hope for better ones.
    // Once per frame is enough.
    private void SendChangeEventOncePerFrame()
    {
        if (lastChangeEventFrame == Time.FrameNumber)
            return;
        lastChangeEventFrame = Time.FrameNumber;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    private void GrantPackages(ItemWayInfo way)
    {
        var packages = PendingPackages.FindAll(IsUnreserved);
        RewardPackages.DrawDeferredRandomItems(packages);
        RewardPackages.ResolveContents(packages);
        // The packages leave the list before they are given, so that none is given twice, whatever the effects of the items do.
        PendingPackages.RemoveAll(IsUnreserved);
        foreach (var package in packages)
        {
            try
            {
                Grant(package, package.Reason ?? way);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"The game could not give {package.mItemNum} of item {package.mItemID}");
            }
        }
    }
}
