namespace Proj_pavik;

/// <summary>Starts and ends the game's events. An event runs if the online configuration allows it and its time has come.</summary>
public sealed class ActivitySystem : RichControlBase<ActivitySystem>
{
    private const float NetCheckInterval = 5;
    private const int MailExpiryDays = 14;

    private float netCheckTimer = NetCheckInterval;
    private bool netConnected;
    private List<int> targetActivityIds = [];

    /// <summary>The running events by their <see cref="ActType"/>.</summary>
    public OrderedDictionary<ActType, List<ActivityInfo>> Activitys { get; } = [];

    public bool IsNetConnected => netConnected;

    private static CountdownControl CountdownControl => CountdownControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private IEnumerable<ActivityInfo> RunningActivities => Activitys.Values.SelectMany(static kind => kind);

    public override void InitAfterLogin()
    {
        if (!CustomInit)
        {
            CustomInit = true;
            RegListener(MyGlobalEventType.ActivityClose, OnActivityClose);
            SwitchListener(true);
            RegisterDebugCommand();
        }

        // After an account switch, the lists still contain the events of the previous player.
        Activitys.Clear();
        targetActivityIds.Clear();
        UpdateNetState();
        RefreshTargetActivities();
        ActiveUpdate = true;
        foreach (var activity in RunningActivities)
            PlayDataControl.SetData(StrConst.ActivePopUp + activity.Id, 0);
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        if (!ActiveUpdate)
            return;
        netCheckTimer += elapsed;
        if (netCheckTimer >= NetCheckInterval)
            UpdateNetState();
    }

    /// <summary>The running event with this id; null if it isn't running.</summary>
    public ActivityInfo? GetTargetActivityInfo(int activityId) => RunningActivities.FirstOrDefault(activity => activity.Id == activityId);

    /// <summary>Returns the first running event of a kind; null if none is running.</summary>
    public ActivityInfo? GetTargetActivityInfoByType(ActType type) => Activitys.GetValueOrDefault(type)?[0];

    public bool CheckHasActivityType(ActType type) => Activitys.ContainsKey(type);

    public bool CheckActivityInfoEnable(int activityId) => GetTargetActivityInfo(activityId) is not null;

    /// <summary>The seconds until the event closes; 0 if it isn't running.</summary>
    public int GetLastTime(int activityId)
        => GetTargetActivityInfo(activityId) is { } activity
            ? (int)Math.Clamp(activity.ActivityCloseTime - ServerControl.GetServerTimeLocal(), 0, int.MaxValue)
            : 0;

    /// <summary>How many running events have a button at home.</summary>
    public int GetActiveEnterShowCount() => GetHomeActivities().Count();

    /// <summary>The running events that have a button at home.</summary>
    public IEnumerable<ActivityInfo> GetHomeActivities() => RunningActivities.Where(static activity => !activity.Config.isShow);

    public bool CheckActiveEnterShow() => true;

    public void ShowActiveUiByType(ActivityInfo? activity) => activity?.JumpToUI();

    /// <summary>Opens the events whose time has come.</summary>
    public void CheckActivityOpen() => OpenTargetActivities();

    /// <summary>Queues the windows of those events that open by themselves at home now.</summary>
    public void CheckActivityJump()
    {
        // Only one offer or event opens by itself each time the player comes home, and events rank higher than the login gift.
        // So the gift would not be shown if an event were queued now.
        if (LoginGift.ShouldPopUp)
            return;
        foreach (var activity in RunningActivities.Where(ShouldPopUp).ToArray())
            activity.CheckJumpUp();
    }

    /// <summary>Opens the event in which the player can get a ship. If no such event is running, tells the player so.</summary>
    /// <param name="args">The id of the ship, as the only argument.</param>
    public void ActiveJump(ActType type, object?[] args)
    {
        var ship = args.Read<int>(0, nameof(ActiveJump));
        if (type == ActType.CallOfShip && CallOfShipActControl.I.GetActInfoByShipId(ship) is { } call)
            call.ShowShipPage(ship);
        else if (type == ActType.Piece && PieceActControl.I.FindActByShipID(ship) is { } week)
            week.JumpToUI();
        else
            EasyFunction.ShowMessage(LangText.GetText("ActiveNotOpenTips"));
    }

    /// <summary>Starts an event without checking its time, and without a countdown that would end it.</summary>
    public void AddActiveInfo(int activityId)
    {
        if (ActivityMasterConfigDictionary.GetParam(activityId) is { } row && ActivityFactory.CreateActivity(row.ActType, activityId) is { } activity)
            Add(activity);
    }

    /// <summary>Ends an event, and deletes the player's progress in it.</summary>
    public void ClearActivity(int activityId)
    {
        CountdownControl.RemoveCDData(MyGlobalEventType.CD_Act_ + activityId);
        CountdownControl.RemoveCDData(MyGlobalEventType.CD_ActClose_ + activityId);
        if (GetTargetActivityInfo(activityId) is not { } activity)
            return;
        activity.ResetActive();
        var kind = Activitys[activity.ActivityType];
        kind.Remove(activity);
        if (kind.Count == 0)
            Activitys.Remove(activity.ActivityType);
        RedDotCtr.I.NotifyAll(RedDotType.Event);
        MsgDispatcher.SendMessage(MyGlobalEventType.ActiveEnterItemHide, activityId);
    }

    /// <summary>Restarts an event, if it may run.</summary>
    public void UpdateTargetActTime(int activityId)
    {
        ClearActivity(activityId);
        RefreshTargetActivities();
    }

    public override void OnDispose()
    {
        base.OnDispose();
        CustomInit = false;
    }

    private static List<int> GetStartedActivityIds()
        => [.. ActivityMasterConfigDictionary.GetParamList()
            .Select(static row => row.id)
            .Where(static id => CountdownControl.CheckCDExist(MyGlobalEventType.CD_ActClose_ + id))];

    private static bool CanOpen(ActivityMasterConfig row)
        => DetermineInterpreter.Interpreter(row.ActTime, ship: null) && DetermineInterpreter.Interpreter(row.ActDetermine, all: true, ship: null);

    private static bool ShouldPopUp(ActivityInfo activity)
    {
        var isPaused = CountdownControl.CheckCDExist(MyGlobalEventType.CD_ActJump_ + activity.Id);
        if (!isPaused && DetermineInterpreter.Interpreter(activity.Config.JumpDetermine, all: true, ship: null))
            return true;
        return activity.Config.StartOpen && PlayDataControl.GetData(StrConst.ActivePopUp + activity.Id) == 0;
    }

    private void UpdateNetState()
    {
        netConnected = ServerControl.HasNet();
        netCheckTimer = 0;
    }

    private void RefreshTargetActivities()
    {
        if (!netConnected)
            return;
        var (ids, isWhole) = OnlineActivityList.Read();
        targetActivityIds = [.. ids.Distinct()];
        Activitys.Clear();
        foreach (var id in GetStartedActivityIds())
        {
            if (targetActivityIds.Remove(id) || !isWhole)
                RestoreActivity(id);
            else
                EndCloseCountdown(id);
        }

        OpenTargetActivities();
    }

    // Lets the event's countdown end now, so that the event closes as at its usual time, and the player gets the rewards that are left.
    // At a login, that waits until all features are ready.
    private static void EndCloseCountdown(int activityId)
    {
        if (CountdownControl.PeekCountdownTime(MyGlobalEventType.CD_ActClose_ + activityId) == 0)
            return;
        CountdownControl.RemoveCDData(MyGlobalEventType.CD_ActClose_ + activityId);
        StartCloseCountdown(activityId, CountdownManager.UnitTime);
    }

    private static void StartCloseCountdown(int activityId, long closeTime)
        => CountdownControl.RegisterCDData(MyGlobalEventType.CD_ActClose_ + activityId, closeTime, MyGlobalEventType.ActivityClose, [$"{activityId}"]);

    private void RestoreActivity(int activityId)
    {
        var endTime = CountdownControl.GetCountdownEndTime(MyGlobalEventType.CD_Act_ + activityId);
        var closeTime = CountdownControl.GetCountdownEndTime(MyGlobalEventType.CD_ActClose_ + activityId);
        if (ActivityFactory.CreateActivity(ActivityMasterConfigDictionary.GetParam(activityId)!.ActType, activityId, endTime, closeTime) is { } activity)
            Add(activity);
    }

    private void OpenTargetActivities()
    {
        var hasOpened = false;
        for (var i = targetActivityIds.Count - 1; i >= 0; i--)
        {
            var id = targetActivityIds[i];
            if (ActivityMasterConfigDictionary.GetParam(id) is not { } row || !CanOpen(row))
                continue;
            var activity = ActivityFactory.CreateActivity(row.ActType, id);
            if (activity is { HasGoals: false })
                continue;
            // Removes the id even if the event couldn't be created, because the event can't be created later either.
            targetActivityIds.RemoveAt(i);
            if (activity is null)
                continue;
            if (activity.ActivityCloseTime <= CountdownManager.UnitTime)
            {
                Log.Error($"Event {id} isn't held, because its ActTime is already over.");
                continue;
            }

            Open(activity);
            hasOpened = true;
        }

        if (hasOpened)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    private void Open(ActivityInfo activity)
    {
        Add(activity);
        PlayDataControl.AddData(StrConst.ActTime_ + activity.Id, 1);
        CountdownControl.RegisterCDData(MyGlobalEventType.CD_Act_ + activity.Id, activity.ActivityEndTime,
            MyGlobalEventType.ActivityEnd, [$"{activity.Id}"]);
        StartCloseCountdown(activity.Id, activity.ActivityCloseTime);
        activity.ResetActive();
        RedDotCtr.I.NotifyAll(RedDotType.Event);
    }

    private void Add(ActivityInfo activity)
    {
        if (!Activitys.TryGetValue(activity.ActivityType, out var kind))
        {
            kind = [];
            Activitys.Add(activity.ActivityType, kind);
        }

        kind.Add(activity);
    }

    private void OnActivityClose(object?[]? args)
    {
        if (args is not [string text, ..] || !int.TryParse(text, out var activityId))
            return;
        // After a start without a network, or once the online list no longer names the event, it isn't among the running ones. But it still owes its rewards.
        if (!CheckActivityInfoEnable(activityId))
            AddActiveInfo(activityId);
        var rest = GetTargetActivityInfo(activityId)?.ClaimRemainingRewards() ?? [];
        ClearActivity(activityId);
        RefreshTargetActivities();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        if (rest.Length == 0)
            return;
        var mail = EmailControl.I.CreateCommentMail("Mail_leftBehind", "Mail_leftBehind_Text", rest, ServerControl.GetServerTime(), MailExpiryDays);
        // TryAddMail saves the game, so the rewards must already be marked as taken.
        EmailControl.I.TryAddMail(mail);
    }

    private static void RegisterDebugCommand() => DebugCostomControl.AddFunction("ActivitySystemState", static _ => Log.Error(
        $"TargetActivityCount:{I.targetActivityIds.Count}  CurActivityCount: {I.Activitys.Count}  "
        + $"OnlineParam:{OnlineActivityList.ParameterText}  HasNet:{ServerControl.HasNet()}"));
}
