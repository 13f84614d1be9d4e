namespace Proj_pavik;

/// <summary>The player's pilots: which ones the player has, how they are improved, and which one flies.</summary>
public sealed partial class PilotControl : PropertiesControlBase<PilotControl>
{
    private const int SecondsPerDay = 86400;

    public override void DefaultListener() => RegListener(MyGlobalEventType.CD_PilotFree, static _ => RedDotCtr.I.NotifyAll(RedDotType.PilotDraw));

    public override void InitAfterLogin()
    {
        if (!CustomInit)
        {
            CustomInit = true;
            BuildPilotGroups();
        }

        CheckMissions();
    }

    public OrderedDictionary<int, UserPilotData> GetAllPilot() => UserDataManager.Instance.RunTimeData.UserPilotDic;

    public UserPilotData? GetPilotData(int pilotId) => GetAllPilot().GetValueOrDefault(pilotId);

    /// <summary>The data of a pilot. If the player doesn't have this pilot, returns the data that the pilot would have as a new one.</summary>
    public UserPilotData GetNewPilotData(int pilotId) => GetPilotData(pilotId) ?? new UserPilotData(pilotId, star: 1, level: 1);

    public bool CheckOwnPilot(int pilotId) => GetAllPilot().ContainsKey(pilotId);

    /// <summary>The star of the pilot; 0 if the player doesn't have this pilot.</summary>
    public int GetPilotStar(int pilotId) => GetPilotData(pilotId)?.Star ?? 0;

    /// <summary>Whether the player's pilot meets the condition of a task, such as having a certain star.</summary>
    public bool CheckPilotMission(int pilotId, ShipMission condition, int value) => GetPilotData(pilotId) is { } pilot && condition switch
    {
        ShipMission.Own => true,
        ShipMission.Star => pilot.Star >= value,
        ShipMission.Level => pilot.Level >= value,
        _ => false,
    };

    /// <summary>Pays for a new pilot.</summary>
    public bool TryUnlockPilot(int pilotId)
    {
        if (CheckOwnPilot(pilotId) || PilotShowConfigDictionary.GetParam(pilotId) is not { } row)
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_飞行员解锁, row.UnlockItems, showLack: true))
            return false;
        UnlockPilot(pilotId, star: 1, level: 1);
        return true;
    }

    /// <summary>Gives the player a pilot. If the player already has this pilot, gives pieces of the pilot instead.</summary>
    public void UnlockPilot(int pilotId, int star, int level)
    {
        if (PilotShowConfigDictionary.GetParam(pilotId) is not { } row)
            return;
        var pilot = new UserPilotData(pilotId, star, level);
        if (GetAllPilot().TryAdd(pilotId, pilot))
        {
            SendPlayEvent(PlayEvent.A_PilotCount, GetAllPilot().Count, row.Rare);
            CheckMissions();
            GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopUnlock, DevelopTarget.Unlock, DevelopObject.Pilot, pilotId, 0, 0);
        }
        else
        {
            UserItemControl.I.AddItem(pilot.GetPilotStarConfig()?.PieceChange ?? [], ItemWay.产出_飞行员碎片转化);
        }

        if (GetBattlePilot() == 0)
            SetBattlePilot(pilotId);
        Dirty = true;
    }

    /// <summary>The id of the pilot who flies; 0 for none.</summary>
    public int GetBattlePilot() => SetDataManager.Instance.GetData(GlobalConst.SetPilot1);

    public void SetBattlePilot(int pilotId) => SetDataManager.Instance.SetData(GlobalConst.SetPilot1, pilotId);

    public bool CheckPilotInBattle(int pilotId) => GetBattlePilot() == pilotId;

    public bool IsPilotInBattle(PilotShowConfig pilot) => GetPilotShowData(GlobalConst.SetPilot1) == pilot;

    /// <param name="key">The name of the saved setting that contains the id of the pilot.</param>
    public PilotShowConfig? GetPilotShowData(string key) => GetPilotData(SetDataManager.Instance.GetData(key))?.GetPilotShowConfig();

    /// <summary>The skill that the pilot has in battle, as a list with one entry; empty if the player doesn't have the pilot.</summary>
    public int[] GetBattlePilotBuffList(int pilotId) => GetPilotData(pilotId)?.GetPilotStarConfig() is { } star ? [star.Effect] : [];

    /// <summary>
    /// The ids of all pilots in the order for screens: the one that flies,
    /// the player's others from the highest id down, then those that the player doesn't have.
    /// </summary>
    public List<int> GetPilotList()
    {
        var own = GetAllPilot().Keys.OrderByDescending(CheckPilotInBattle).ThenByDescending(static id => id);
        return [.. own.Union(PilotShowConfigDictionary.GetParamAll().Select(static row => row.id))];
    }

    /// <summary>Whether the player can draw a pilot for free.</summary>
    public bool HasPilotFree() => GetSecondsUntilFreeDraw() < 1;

    /// <summary>How long it takes until the next free draw.</summary>
    public string GetPilotFreeTime() => DateTools.FormatToDay(GetSecondsUntilFreeDraw());

    /// <summary>Uses the free draw. The next one is available a day later.</summary>
    public void RecordFreeDrawUse()
    {
        VideoGifts.RecordFreeGift();
        // If the old countdown ends in this very second, it still exists, and RegisterCDData would ignore the new one.
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PilotFree);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_PilotFree, CountdownManager.UnitTime + SecondsPerDay, MyGlobalEventType.CD_PilotFree, []);
        RedDotCtr.I.NotifyAll(RedDotType.PilotDraw);
    }

    private static long GetSecondsUntilFreeDraw() => CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_PilotFree);

    private static void SendPlayEvent(PlayEvent what, int amount, int id) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, amount, id);
}
