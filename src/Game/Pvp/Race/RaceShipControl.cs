using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A race that takes some days. The player flies against four bots, and advances by winning missions. After a pause, the next race begins.</summary>
public sealed partial class RaceShipControl : RichControlBase<RaceShipControl>
{
    public const string ShipRace_Start = nameof(ShipRace_Start);
    public const string ShipRace_TimeOver = nameof(ShipRace_TimeOver);
    public const string ShipRace_CanOpen = nameof(ShipRace_CanOpen);

    private const int RequiredMissionId = 2001;
    private const int SecondsPerMinute = 60;

    // For each point that the player wins, the bots also advance, as if so many minutes had passed.
    private const int MinBotMinutesPerPoint = 2;
    private const int MaxBotMinutesPerPoint = 6;

    private ShipRaceState state;

    /// <summary>Whether a bot has caught up with the player, or the player has reached the finish.</summary>
    public bool HasRankChange { get; private set; }

    /// <summary>Whether the player has reached the finish, and has not taken the reward yet.</summary>
    public bool HasUnclaimedPrize => state >= ShipRaceState.Join && PlayerRacer.Rank > 0;

    /// <summary>The place of the last racer who has reached the finish so far; 0 if no racer has.</summary>
    public int lastRank { get; private set; }

    private static long NowSeconds => DateTools.GetCurrentTotalSecond_Long();

    private static CountdownControl CountdownControl => CountdownControl.I;

    private BotInfo_SR PlayerRacer => racers[0];

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.AddRacePlayPoint, OnAddRacePlayPoint);
        RegListener(ShipRace_TimeOver, _ => CheckNewCanActiveRace());
        RegListener(ShipRace_CanOpen, _ => CheckNewCanActiveRace());
    }

    public override void InitAfterLogin()
    {
        LoadRaceData();
        SwitchListener(true);
    }

    public ShipRaceState GetState() => state;

    /// <summary>Returns all racers, the player first.</summary>
    public BotInfo_SR[] GetBotInfo()
    {
        FillPlayerData(PlayerRacer);
        return racers;
    }

    /// <summary>Returns the rules of the present race, or null when the table has none.</summary>
    public ShipRace? GetShipRaceDataByTime()
        => ShipRaceDictionary.GetParamList() is { Count: > 0 } rows ? rows[GetPlayTime() % rows.Count] : null;

    /// <summary>Opens, ends or closes the race when it is time.</summary>
    public void CheckNewCanActiveRace()
    {
        if (PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal) < RequiredMissionId)
            return;
        switch (state)
        {
            case ShipRaceState.WaitOpen when !CountdownControl.CheckCDExist(ShipRace_CanOpen):
                OpenRace();
                break;
            case ShipRaceState.Join when PlayerRacer.Rank > 0 || !CountdownControl.CheckCDExist(ShipRace_Start):
                ReportRaceEnd();
                SetState(ShipRaceState.Finish);
                break;
            case ShipRaceState.WaitJoin when !CountdownControl.CheckCDExist(ShipRace_Start):
                GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.RaceShip, $"TimeOutFail_{GetPlayTime()}");
                SetState(ShipRaceState.Close);
                break;
            case ShipRaceState.Finish when PlayerRacer.Rank == 0:
                SetState(ShipRaceState.Close);
                break;
        }
    }

    /// <summary>Lets the bots fly on for the time that has passed, and gives places to all who have reached the finish.</summary>
    public void CalPass(bool isOnline)
    {
        if (state == ShipRaceState.Join)
            AdvanceBotsIfTimePassed(GetPassMinutes(), isOnline);
        lastRank = racers.Max(static racer => racer.Rank);
        if (state >= ShipRaceState.Join)
            foreach (var racer in racers)
                if (racer is { HasFinished: true, Rank: 0 })
                    racer.Rank = ++lastRank;
        HasRankChange = PlayerRacer.Rank > 0 || racers.Skip(1).Any(bot => bot.point >= PlayerRacer.point);
        SaveRaceData();
    }

    /// <summary>Gives the player the reward for a place in the race, once, and closes the race.</summary>
    public void GetReward(int place)
    {
        if (state != ShipRaceState.Finish || place != PlayerRacer.Rank || GetShipRaceDataByTime() is not { } race)
            return;
        TempDataManager.Instance.AddTempPackages(ItemDropHelper.TwoValue2Item(race.GetReward(place)), keepPending: true);
        FerroxEntry.GetModule<UIModule>().Show<ShipRaceSettleUI>(place, GetPlayTime());
        SetState(ShipRaceState.Close);
    }

    public void OpenUI()
    {
        CalPass(isOnline: true);
        // The player may have reached the finish through missions that were skipped by a sweep. This call makes the reward available.
        CheckNewCanActiveRace();
        FerroxEntry.GetModule<UIModule>().Show<RaceShipUI>();
        HasRankChange = false;
    }

    private void OpenRace()
    {
        if (GetShipRaceDataByTime() is not { } race)
            return;
        Utils_Log.Log(LogEnum.RaceShip, $"Check open new {GetPlayTime()}");
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.RaceShip, "mode", $"ShipRace_{GetPlayTime()}");
        ClearAllRaceData();
        CountdownControl.RegisterCDData(ShipRace_Start, NowSeconds + race.DurationMin * SecondsPerMinute, ShipRace_TimeOver, []);
        foreach (var (i, bot) in BotRankHelper.GetSomeBotConfig(RacerCount).Index())
            racers[i] = new BotInfo_SR(bot) { shipIndex = Utils_Random.GetRandom(race.BotShip) };
        SaveCalTime();
        SetState(ShipRaceState.Join);
    }

    private void SetState(ShipRaceState next)
    {
        state = next;
        // A player who has not reached the finish in time gets nothing, and the pause until the next race begins.
        if (next == ShipRaceState.Close || (next == ShipRaceState.Finish && PlayerRacer.Rank == 0))
            CloseRace();
        SaveRaceData();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        TryRefreshUI();
    }

    private void CloseRace()
    {
        var pause = GetShipRaceDataByTime()?.NextOpenMin ?? 0;
        ClearAllRaceData();
        playTime = GetPlayTime() + 1;
        CountdownControl.RegisterCDData(ShipRace_CanOpen, NowSeconds + pause * SecondsPerMinute, ShipRace_CanOpen, []);
    }

    private void ReportRaceEnd()
    {
        var left = CountdownControl.GetCountdownTime(ShipRace_Start);
        var seconds = (GetShipRaceDataByTime()?.DurationMin ?? 0) * SecondsPerMinute - left;
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess, ActivityType.RaceShip, $"Success_{GetPlayTime()}", $"Duration:{seconds}", $"Rank:{PlayerRacer.Rank}", "", "");
    }

    private void OnAddRacePlayPoint(object?[]? args)
    {
        var points = args.Read<int>(0, MyGlobalEventType.AddRacePlayPoint);
        PlayerRacer.AddPoint(points);
        CalPass(isOnline: true);
        AdvanceBots(isOnline: true, () => Utils_Random.GetRandom(MinBotMinutesPerPoint * points, MaxBotMinutesPerPoint * points - 1));
        SaveRaceData();
    }

    private void AdvanceBotsIfTimePassed(int minutes, bool isOnline)
    {
        if (minutes != 0)
            AdvanceBots(isOnline, () => minutes);
    }

    private void AdvanceBots(bool isOnline, Func<int> minutes)
    {
        if (GetShipRaceDataByTime() is not { } race)
            return;
        foreach (var (bot, curve) in racers.Skip(1).Zip(isOnline ? race.OnlineProgress : race.OfflineProgress))
            bot.AddPoint(RaceBotProgress.CalculateGain(minutes(), curve, bot.point, PlayerRacer.point, race.MissionLimit));
        SaveCalTime();
    }

    private static void TryRefreshUI()
    {
        if (FerroxEntry.GetModule<UIModule>().GetUI<RaceShipUI>() is { isInstance: true, IsVisible: true } window)
            window.Refresh();
    }
}
