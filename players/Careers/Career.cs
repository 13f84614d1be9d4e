using Proj_pavik;

namespace Pavik.Players;

/// <summary>How players come to what they have: by the controls that serve them in the game, from whatever the tables hold.</summary>
public static class Career
{
    private const int MissionsEachDay = 5;

    private static readonly DateTime FirstDay = new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>The missions of all tracks as players come to them: by the power that they ask for.</summary>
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

    /// <summary>Whatever players can buy to grow, each as a step that says whether it was taken. Whoever adds such a thing adds its line.</summary>
    private static IEnumerable<Func<bool>> Steps =>
    [
        .. ShipShowDataDictionary.GetParamList().SelectMany(StepsOfShip),
        .. WingmanDictionary.GetParamList().SelectMany(StepsOfWingman),
        .. PilotShowConfigDictionary.GetParamList().SelectMany(StepsOfPilot),
        .. Enumerable.Range(0, ShipSlotControl.SlotCount).SelectMany(StepsOfSlot),
        static () => MilitaryControl.I.CanUpgrade() && MilitaryControl.I.TryUpgrade(),
    ];

    private static PlayerShipControl Ships => PlayerShipControl.I;

    private static WingmanControl Wingmen => WingmanControl.I;

    private static PilotControl Pilots => PilotControl.I;

    private static EquipmentControl Equipment => EquipmentControl.I;

    public static void Begin() => Enter("", FirstDay);

    /// <summary>The player of that record comes home at that time.</summary>
    public static void Enter(string record, DateTime time)
    {
        Runtime.Current.Device.UtcNow = time;
        CloudSaveManager.Instance.LoadSaveDataStr(record);
        PavikMainControl.ChangePlayer();
        // Whoever asks for a countdown that is over lets all of them end, and a new day begins.
        CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshZero);
        // He took what his ships brought while he rested; it would cover what is looked at.
        HangupControl.I.SetGetHangupRwdTimer();
        // So would events, which he has seen today.
        foreach (var activity in ActivityMasterConfigDictionary.GetParamList())
            PieceActControl.I.PausePop(activity.id);
        // Windows of battles find the same one behind them, too.
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParamList()[0], StageDataManager.GetCurrentUseShip(), [], []);
        StageDataManager.Instance.ClearBattleData();
    }

    /// <summary>Wins these missions, some each day, and spends what they bring.</summary>
    public static void Play(IEnumerable<Mission> missions, int stars)
    {
        foreach (var today in missions.Chunk(MissionsEachDay))
        {
            foreach (var mission in today)
            {
                Win(mission, stars);
                PlayDataManager.Instance.GetMissionFinishReward(mission.id);
                PlayDataManager.Instance.DoubleRewards(mission.id);
                TempDataManager.Instance.ObtainSaveData();
            }

            Spend();
            Enter(CloudSaveManager.Instance.GetAllDataInfo(), Time.UtcNow.AddDays(1));
        }
    }

    /// <summary>The rewards of its stars go on waiting.</summary>
    public static void Win(Mission mission, int stars)
    {
        PlayDataManager.Instance.SetMissionPass(mission);
        PlayDataManager.Instance.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Take(stars).Select(static star => (star.type, 1)));
        ItemDropManager.Instance.InitItemDropInfo(StageDictionary.GetParam(mission.id)!);
        Receive(ItemDropManager.Instance.CalSettlementItem(1));
    }

    public static void Receive(IReadOnlyList<UserItemData> items)
    {
        TempDataManager.Instance.AddTempPackages(items, keepPending: false);
        TempDataManager.Instance.ObtainMyTempPackage(ItemWayInfo.Default);
    }

    /// <summary>Buys all that can be paid, a step of each by turns.</summary>
    public static void Spend()
    {
        var steps = Steps.ToArray();
        while (steps.Count(static step => step()) > 0) { }
    }

    private static IEnumerable<Func<bool>> StepsOfShip(ShipShowData row) =>
    [
        () => !Ships.CheckOwnShip(row.id) && CanPay(row.unlockItem) && Ships.TryUnlockShip(row.id),
        () => CanPay(Ships.GetShipData(row.id)?.GetUpLevelInfo()?.consume) && Ships.UpLevelShip(row.id, 1) > 0,
        () => Ships.CheckShipCanUpStar(row.id) && Ships.UpStarShip(Ships.GetShipData(row.id)!.GetPlayerShip()!),
        () => Ships.GetShipData(row.id)?.IsStarMax() == true && Charge(STRItemType.PlayerShip, row.id, ShipRankControl.I.GetCurPlayerRankUp(row.id)),
    ];

    private static IEnumerable<Func<bool>> StepsOfWingman(Wingman row) =>
    [
        () => !Wingmen.CheckOwnWingman(row.id) && CanPay(row.unlockItem) && Wingmen.TryUnlockWingman(row.id),
        () => CanPay(Wingmen.GetWingmanProperties(row.id)?.Consume) && Wingmen.UpLevel(row.id, 1) > 0,
        () => CanPay(Wingmen.GetWingmanStarPro(row.id)?.Consume) && Wingmen.UpStar(row.id),
        () => Wingmen.CheckOwnWingman(row.id) && Wingmen.isFullStar(row.id) && Charge(STRItemType.WingMan, row.id, ShipRankControl.I.GetCurWmRankUp(row.id)),
    ];

    private static IEnumerable<Func<bool>> StepsOfPilot(PilotShowConfig row) =>
    [
        () => !Pilots.CheckOwnPilot(row.id) && CanPay(row.UnlockItems) && Pilots.TryUnlockPilot(row.id),
        () => Pilots.CheckOwnPilot(row.id) && Pilots.GetPilotUpLevelCount(row.id) > 0 && Pilots.UpLevelPilotNew(row.id, 1),
        () => Pilots.CheckPilotCanUpStar(row.id) && Pilots.UpStarPilot(row.id),
    ];

    private static IEnumerable<Func<bool>> StepsOfSlot(int slot) =>
    [
        () => Equipment.IsEquipSlotUnLock(slot) && ShipSlotControl.I.GetNextSlotInfo(slot) is not null && Raise(slot, ShipSlotControl.I.GetSlotInfoByIndex(slot)!.consume),
        () => Equipment.GetSortedLstByPart(slot + 1) is [var best, ..] && Equipment.IsCanReplaceEquip(best) && Wear(best),
    ];

    private static bool CanPay(int[]? cost) => cost is not null && UserItemControl.I.IsItemEnough(cost);

    private static bool Charge(STRItemType kind, int id, RankUp? rank)
        => rank is not null && CanPay(ShipRankControl.I.IsSlotMax(kind, id) ? rank.RankUpConsume : rank.ChargeConsume) && ShipRankControl.I.RankUpShipSlot(kind, id);

    private static bool Raise(int slot, int[] cost)
    {
        if (!CanPay(cost) || !UserItemControl.I.TryUseItem(ItemWayInfo.Default, cost, showLack: true))
            return false;
        ShipSlotControl.I.UpLevel(slot);
        return true;
    }

    private static bool Wear(EquipmentRunTimeData piece)
    {
        Equipment.SwitchEquipids(piece);
        return true;
    }
}
