using Proj_pavik;

namespace Pavik.Players;

/// <summary>Simulates a player's progress by calling the game's own classes, so that the player owns the same things as in the real game.</summary>
public static class CareerSimulator
{
    private const int MissionsEachDay = 5;

    private static readonly DateTime FirstDay = new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>The missions of all tracks, in the order in which players come to them: by the power that they ask for.</summary>
    public static Mission[] Missions =>
    [
        .. from chapter in ChapterDictionary.GetParamList()
           from place in chapter.Missions
           from track in Enum.GetValues<MissionMode>()
           let id = PlayDataManager.GetMissionIdByMode(place, track)
           where MissionDictionary.Contain(id)
           let mission = MissionDictionary.GetParam(id)
           orderby mission.Recpower
           select mission,
    ];

    /// <summary>Everything that players can upgrade. Each function takes one step, if it can be paid. New kinds of upgrades need a line here.</summary>
    private static IEnumerable<Func<bool>> UpgradeSteps =>
    [
        .. ShipShowDataDictionary.GetParamList().SelectMany(GetShipUpgradeSteps),
        .. WingmanDictionary.GetParamList().SelectMany(GetWingmanUpgradeSteps),
        .. PilotShowConfigDictionary.GetParamList().SelectMany(GetPilotUpgradeSteps),
        .. Enumerable.Range(0, ShipSlotControl.SlotCount).SelectMany(GetSlotUpgradeSteps),
        static () => MilitaryControl.I.CanUpgrade() && MilitaryControl.I.TryUpgrade(),
    ];

    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    private static WingmanControl WingmanControl => WingmanControl.I;

    private static PilotControl PilotControl => PilotControl.I;

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    public static void StartAsNewPlayer() => LoadPlayer("", FirstDay);

    /// <summary>Loads a player's record, and sets the clock to this time.</summary>
    public static void LoadPlayer(string record, DateTime time)
    {
        Runtime.Current.Device.UtcNow = time;
        CloudSaveManager.Instance.LoadSaveDataStr(record);
        PavikMainControl.ReinitialiseControls();
        // Ends all countdowns that are over, by asking for one of them. This also begins the new day.
        CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshZero);
        // Marks the rewards for the time away as taken. Otherwise their window would cover the window that a test or picture is about.
        HangupControl.I.SetGetHangupRwdTimer();
        // Marks the windows of events as seen today, because they would open by themselves as well.
        foreach (var activity in ActivityMasterConfigDictionary.GetParamList())
            PieceActControl.I.SuppressPopUpForDay(activity.id);
        // The windows of battles show data of the last battle, so each player is given the same one.
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParamList()[0], StageDataManager.GetCurrentUseShip(), [], []);
        StageDataManager.Instance.ClearBattleData();
    }

    /// <summary>Wins these missions, some each day, and spends what they bring.</summary>
    public static void PlayMissionsAndBuyUpgrades(IEnumerable<Mission> missions, int stars)
    {
        foreach (var today in missions.Chunk(MissionsEachDay))
        {
            foreach (var mission in today)
            {
                WinMission(mission, stars);
                PlayDataManager.Instance.GetMissionFinishReward(mission.id);
                PlayDataManager.Instance.DoubleRewards(mission.id);
                TempDataManager.Instance.ObtainSaveData();
            }

            BuyAffordableUpgrades();
            LoadPlayer(CloudSaveManager.Instance.GetAllDataInfo(), Time.UtcNow.AddDays(1));
        }
    }

    /// <summary>Wins the mission with so many stars, but doesn't take the rewards for them.</summary>
    public static void WinMission(Mission mission, int stars)
    {
        PlayDataManager.Instance.SetMissionPass(mission);
        PlayDataManager.Instance.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Take(stars).Select(static star => (star.type, 1)));
        ItemDropManager.Instance.InitItemDropInfo(StageDictionary.GetParam(mission.id)!);
        ReceiveItems(ItemDropManager.Instance.CalSettlementItem(1));
    }

    public static void ReceiveItems(IReadOnlyList<UserItemData> items)
    {
        TempDataManager.Instance.AddTempPackages(items, keepPending: false);
        TempDataManager.Instance.ObtainMyTempPackage(ItemWayInfo.Default);
    }

    /// <summary>Buys all upgrades that can be paid for, one step of each in turn.</summary>
    public static void BuyAffordableUpgrades()
    {
        var steps = UpgradeSteps.ToArray();
        bool hasBought;
        do
        {
            hasBought = false;
            foreach (var step in steps)
                hasBought |= step();
        }
        while (hasBought);
    }

    private static IEnumerable<Func<bool>> GetShipUpgradeSteps(ShipShowData row) =>
    [
        () => !PlayerShipControl.CheckOwnShip(row.id) && CanPay(row.unlockItem) && PlayerShipControl.TryUnlockShip(row.id),
        () => CanPay(PlayerShipControl.GetShipData(row.id)?.GetUpLevelInfo()?.consume) && PlayerShipControl.UpLevelShip(row.id, 1) > 0,
        () => PlayerShipControl.CheckShipCanUpStar(row.id) && PlayerShipControl.UpStarShip(PlayerShipControl.GetShipData(row.id)!.GetPlayerShip()!),
        () => PlayerShipControl.GetShipData(row.id)?.IsStarMax() == true
            && TryUpgradeRank(STRItemType.PlayerShip, row.id, ShipRankControl.I.GetCurPlayerRankUp(row.id)),
    ];

    private static IEnumerable<Func<bool>> GetWingmanUpgradeSteps(Wingman row) =>
    [
        () => !WingmanControl.CheckOwnWingman(row.id) && CanPay(row.unlockItem) && WingmanControl.TryUnlockWingman(row.id),
        () => CanPay(WingmanControl.GetWingmanProperties(row.id)?.Consume) && WingmanControl.UpLevel(row.id, 1) > 0,
        () => CanPay(WingmanControl.GetWingmanStarPro(row.id)?.Consume) && WingmanControl.UpStar(row.id),
        () => WingmanControl.CheckOwnWingman(row.id) && WingmanControl.isFullStar(row.id)
            && TryUpgradeRank(STRItemType.WingMan, row.id, ShipRankControl.I.GetCurWmRankUp(row.id)),
    ];

    private static IEnumerable<Func<bool>> GetPilotUpgradeSteps(PilotShowConfig row) =>
    [
        () => !PilotControl.CheckOwnPilot(row.id) && CanPay(row.UnlockItems) && PilotControl.TryUnlockPilot(row.id),
        () => PilotControl.CheckOwnPilot(row.id) && PilotControl.GetPilotUpLevelCount(row.id) > 0 && PilotControl.UpLevelPilotNew(row.id, 1),
        () => PilotControl.CheckPilotCanUpStar(row.id) && PilotControl.UpStarPilot(row.id),
    ];

    private static IEnumerable<Func<bool>> GetSlotUpgradeSteps(int slot) =>
    [
        () => EquipmentControl.IsEquipSlotUnLock(slot) && ShipSlotControl.I.GetNextSlotInfo(slot) is not null
            && TryUpgradeSlot(slot, ShipSlotControl.I.GetSlotInfoByIndex(slot)!.consume),
        () => EquipmentControl.GetSortedLstByPart(slot + 1) is [var best, ..] && EquipmentControl.IsCanReplaceEquip(best) && Equip(best),
    ];

    private static bool CanPay(int[]? cost) => cost is not null && UserItemControl.I.IsItemEnough(cost);

    private static bool TryUpgradeRank(STRItemType kind, int id, RankUp? rank)
    {
        if (rank is null)
            return false;
        var cost = ShipRankControl.I.IsSlotMax(kind, id) ? rank.RankUpConsume : rank.ChargeConsume;
        return CanPay(cost) && ShipRankControl.I.RankUpShipSlot(kind, id);
    }

    private static bool TryUpgradeSlot(int slot, int[] cost)
    {
        if (!CanPay(cost) || !UserItemControl.I.TryUseItem(ItemWayInfo.Default, cost, showLack: true))
            return false;
        ShipSlotControl.I.UpLevel(slot);
        return true;
    }

    private static bool Equip(EquipmentRunTimeData piece)
    {
        EquipmentControl.SwitchEquipids(piece);
        return true;
    }
}
