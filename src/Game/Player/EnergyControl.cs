namespace Proj_pavik;

/// <summary>The energy that battles cost. It comes back with time, also while nobody plays.</summary>
public sealed class EnergyControl : SingletonComponent<EnergyControl>
{
    public const int EnergyID = Currency.Energy;
    private const int RecoverInterval = 360;

    private bool isRecovering;
    private bool isEnergyFull;

    /// <summary>Seconds until the next point.</summary>
    public float RecoverLeftTime { get; private set; } = RecoverInterval;

    private static int EnergyMax => UserIdentityManager.GetData(IdentityValueKind.EnergyMax);

    private static long Now => DateTools.GetCurrentTotalSecond_Long();

    // When the last point came, or would have come.
    private static long LastPoint
    {
        get => SetDataManager.Instance.LastEnergyRecovryTime;
        set => SetDataManager.Instance.LastEnergyRecovryTime = value;
    }

    public static int GetEnergy() => UserItemControl.I.GetItemNum(EnergyID);

    /// <summary>What a battle of the mission on show costs.</summary>
    public static int GetCurEnergyCost() => GetEnergyCost(HomeDataCenter.CurMission?.id ?? 0);

    /// <summary>What a battle of that mission costs.</summary>
    public static int GetEnergyCost(int missionId)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        return PlayDataManager.GetMode(missionId) switch
        {
            MissionMode.Hard => constants.HardEnergy,
            MissionMode.Nightmare => constants.HellEnergy,
            _ => constants.NormalEnergy,
        };
    }

    /// <summary>The same as buttons show it: nothing for a free one.</summary>
    public static UserItemData[] GetPrice(int missionId) => GetEnergyCost(missionId) is > 0 and var cost ? [new UserItemData(EnergyID, cost)] : [];

    /// <summary>Pays for a battle. Whoever has too little sees where to get more.</summary>
    public bool UsedEnergy(int amount)
    {
        if (isEnergyFull)
            StartInterval();
        var isPaid = UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_使用体力, ""), EnergyID, amount, showLack: true);
        isEnergyFull = false;
        return isPaid;
    }

    /// <summary>May go beyond what comes back by itself.</summary>
    public void AddEnergy(int amount, ItemWayInfo way)
    {
        UserItemControl.I.AddItem(EnergyID, amount, way, autoConsume: false);
        RefreshFull();
    }

    /// <summary>Gives what came back while the player was away, and goes on from there.</summary>
    public void Open()
    {
        if (LastPoint == 0)
            LastPoint = Now;
        // A clock that was set back takes nothing of what was waited already.
        var away = Math.Max(Now - LastPoint, RecoverInterval - (long)MathF.Ceiling(RecoverLeftTime));
        if (away > RecoverInterval)
        {
            AddRecoveredEnergy((int)Math.Min(away / RecoverInterval, int.MaxValue));
            away %= RecoverInterval;
        }

        LastPoint = Now - away;
        RecoverLeftTime = RecoverInterval - away;
        isRecovering = true;
    }

    /// <summary>Minutes and seconds until the next point.</summary>
    public string GetLeftTimeStr() => $" {(int)RecoverLeftTime / 60:00}:{(int)RecoverLeftTime % 60:00}";

    protected override void OnFrame()
    {
        if (!isRecovering || isEnergyFull)
            return;
        RecoverLeftTime -= Time.Delta;
        if (RecoverLeftTime > 0)
            return;
        AddRecoveredEnergy(1);
        StartInterval();
    }

    protected override void OnPauseChanged(bool isPaused) => GoOn(!isPaused);

    protected override void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            CountdownControl.I.SetTimeCountDown();
            MsgDispatcher.SendMessage(MyGlobalEventType.RefreshTimeScale);
        }

        GoOn(hasFocus);
    }

    private void GoOn(bool isSeen)
    {
        isRecovering = false;
        if (isSeen)
            Open();
    }

    private void AddRecoveredEnergy(int points)
    {
        points = Math.Clamp(points, 0, Math.Max(EnergyMax - GetEnergy(), 0));
        UserItemControl.I.AddItem(EnergyID, points, ItemWayInfo.Default, autoConsume: false);
        RefreshFull();
    }

    private void RefreshFull()
    {
        isEnergyFull = GetEnergy() >= EnergyMax;
        if (isEnergyFull)
            StartInterval();
    }

    private void StartInterval() => (RecoverLeftTime, LastPoint) = (RecoverInterval, Now);
}
