namespace Proj_pavik;

/// <summary>The player's pilots: who there is, how they grow and who flies.</summary>
public sealed partial class PilotControl : PropertiesControlBase<PilotControl>
{
    private const int SecondsOfDay = 86400;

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

    /// <summary>The player's pilot, or how that one would begin.</summary>
    public UserPilotData GetNewPilotData(int pilotId) => GetPilotData(pilotId) ?? new UserPilotData(pilotId, star: 1, level: 1);

    public bool CheckOwnPilot(int pilotId) => GetAllPilot().ContainsKey(pilotId);

    /// <summary>0 for a pilot whom the player does not have.</summary>
    public int GetPilotStar(int pilotId) => GetPilotData(pilotId)?.Star ?? 0;

    /// <summary>Whether the pilot is what a task asks for.</summary>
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
        if (CheckOwnPilot(pilotId) || PilotShowConfigDictionary.GetParam(pilotId) is not { } row || !UserItemControl.I.TryUseItem(ItemWay.消耗_飞行员解锁, row.UnlockItems, showLack: true))
            return false;
        UnlockPilot(pilotId, star: 1, level: 1);
        return true;
    }

    /// <summary>A pilot whom the player has already comes as pieces.</summary>
    public void UnlockPilot(int pilotId, int star, int level)
    {
        if (PilotShowConfigDictionary.GetParam(pilotId) is not { } row)
            return;
        var pilot = new UserPilotData(pilotId, star, level);
        if (GetAllPilot().TryAdd(pilotId, pilot))
        {
            TellPlay(PlayEvent.A_PilotCount, GetAllPilot().Count, row.Rare);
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

    /// <summary>Who flies; 0 for nobody.</summary>
    public int GetBattlePilot() => SetDataManager.Instance.GetData(GlobalConst.SetPilot1);

    public void SetBattlePilot(int pilotId) => SetDataManager.Instance.SetData(GlobalConst.SetPilot1, pilotId);

    public bool CheckPilotInBattle(int pilotId) => GetBattlePilot() == pilotId;

    public bool IsPilotInBattle(PilotShowConfig pilot) => GetPilotShowData(GlobalConst.SetPilot1) == pilot;

    /// <param name="key">The choice of the player's that names the pilot.</param>
    public PilotShowConfig? GetPilotShowData(string key) => GetPilotData(SetDataManager.Instance.GetData(key))?.GetPilotShowConfig();

    /// <summary>The skill that the pilot has in battle, if the player has the pilot.</summary>
    public int[] GetBattlePilotBuffList(int pilotId) => GetPilotData(pilotId)?.GetPilotStarConfig() is { } star ? [star.Effect] : [];

    /// <summary>As the screens show them: who flies, the others from the highest id down, and then those whom the player does not have.</summary>
    public List<int> GetPilotList()
    {
        var own = GetAllPilot().Keys.OrderByDescending(CheckPilotInBattle).ThenByDescending(static id => id);
        return [.. own.Union(PilotShowConfigDictionary.GetParamAll().Select(static row => row.id))];
    }

    /// <summary>The shop draws a pilot for nothing.</summary>
    public bool HasPilotFree() => SecondsUntilFree() < 1;

    /// <summary>How long it takes until the next free draw.</summary>
    public string GetPilotFreeTime() => DateTools.FormatToDay(SecondsUntilFree());

    /// <summary>The free draw is taken; the next one comes a day later.</summary>
    public void UsePilotFree()
    {
        VideoGifts.CountFree();
        // One that ends in this very second would keep the new one out.
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PilotFree);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_PilotFree, CountdownManager.UnitTime + SecondsOfDay, MyGlobalEventType.CD_PilotFree, []);
        RedDotCtr.I.NotifyAll(RedDotType.PilotDraw);
    }

    private static long SecondsUntilFree() => CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_PilotFree);

    private static void TellPlay(PlayEvent what, int amount, int id) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, amount, id);
}
