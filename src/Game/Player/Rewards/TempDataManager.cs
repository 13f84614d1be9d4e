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
    private int changedFrame = -1;

    private List<UserTempPackage> Pending => data.UserTempPackageList;

    /// <summary>What waited before is in the save that it belongs to, and does not come into this one.</summary>
    public void OnInit(TempSaveData? saved, bool isNewSave) => data = saved is null ? new TempRunTimeData() : new TempRunTimeData(saved);

    public TempSaveData OnSave() => data.ToSave();

    /// <summary>Everything that waits; always the same list until another save is loaded.</summary>
    public List<UserTempPackage> GetMyTempPackages() => Pending;

    /// <summary>Shows the rewards, and gives them once the player has seen them.</summary>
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

    /// <param name="keepPending">Whether rewards that wait already go on waiting; else those that belong to no window are taken first.</param>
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
        TellOfChange();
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
        TellOfChange();
        return Pending;
    }

    /// <summary>Shows what waits; closing the window takes it. What a video would double is doubled at once for whoever sees none.</summary>
    /// <returns>The window, if it is open already.</returns>
    public UniversalRewardUI? ShowRewardsUI(ItemWayInfo way, bool canDouble = false, int videoID = 1001, bool isHangup = false, int time = 0, string tips = "")
    {
        if (!Pending.Exists(HasNoWindow))
            return null;
        if (canDouble && !isHangup && VideoGifts.TryTake(videoID))
        {
            (canDouble, way) = (false, way.Doubled);
            MultiTempPackage(2);
        }

        var windows = FerroxEntry.GetModule<UIModule>();
        if (Pending.FindAll(HasNoWindow) is [{ mSTRItem.Type: STRItemType.WingMan or STRItemType.PlayerShip } only])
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

        // Others that nobody has seen yet come with them.
        var shown = KeepFor<UniversalRewardUI>(way);
        if (windows.GetUI<UniversalRewardUI>() is { } open)
        {
            if (!open.IsSmall || IsStripEnough())
            {
                if (open.isInstance)
                    open.Refresh();
                return open;
            }

            open.MakeRoom();
        }

        PopUpManager.Instance.RegistPopUpPages(isHangup ? PopUpEnum.HangUp : PopUpEnum.Universal, Show, onHide: null, first: true);
        return windows.GetUI<UniversalRewardUI>();

        // Somebody may have taken them by then.
        void Show()
        {
            if (shown.Any())
                windows.Show<UniversalRewardUI>(way, canDouble, videoID, isHangup, time, tips, IsStripEnough());
        }

        // Rest, thanks and seasons are worth a look, and so is whatever a video brings more of.
        bool IsStripEnough() => !isHangup && tips.Length == 0 && !(canDouble && SDKExtension.IsOpen(SDKOpenFunction.AdsVideo)) && shown.All(static reward => IsSmall(reward.mSTRItem));
    }

    /// <summary>Takes everything that waits and belongs to no window, and saves.</summary>
    public void ObtainMyTempPackage(ItemWayInfo way)
    {
        if (Grant(way))
            CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Takes all that waits, whoever would have shown it: an earlier run of the game has left it, or the player leaves home.</summary>
    public void ObtainSaveData()
    {
        Release(static _ => true);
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
        return !keepPending && !isGranting && Pending.Exists(HasNoWindow) && Grant(ItemWayInfo.Default);
    }

    // False while rewards are being taken already; these follow them.
    private bool Grant(ItemWayInfo way)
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

    // Nobody loses what he is about to see, or draws anew for something better: at home it is saved like whatever is paid or received. Ten boxes are one change.
    private void TellOfChange()
    {
        if (changedFrame == Time.Frame)
            return;
        changedFrame = Time.Frame;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    private void GrantPackages(ItemWayInfo way)
    {
        var packages = Pending.FindAll(HasNoWindow);
        RewardPackages.Convert(packages);
        RewardPackages.Identify(packages);
        // Taken out first: nothing is given twice, whatever the items do.
        Pending.RemoveAll(HasNoWindow);
        foreach (var package in packages)
        {
            try
            {
                Grant(package, package.Way ?? way);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"the grant of {package.mItemNum} of item {package.mItemID}");
            }
        }
    }
}
