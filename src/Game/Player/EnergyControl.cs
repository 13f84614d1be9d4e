namespace Proj_pavik;

/// <summary>The energy that the player needs for battles. It recovers with time, even while the game is closed.</summary>
public sealed class EnergyControl : SingletonComponent<EnergyControl>
{
    public const int EnergyID = Currency.Energy;
    private const int RecoverInterval = 360;

    private bool isRecovering;
    private bool isEnergyFull;

    /// <summary>The seconds until the next point of energy.</summary>
    public float RecoverLeftTime { get; private set; } = RecoverInterval;

    private static int EnergyMax => UserIdentityManager.GetData(IdentityValueKind.EnergyMax);

    private static long NowSeconds => DateTools.GetCurrentTotalSecond_Long();

    // When the present interval began. The player gets a point of energy at the end of each interval, unless the energy is full.
    private static long RecoveryStartTime
    {
        get => SetDataManager.Instance.LastEnergyRecovryTime;
        set => SetDataManager.Instance.LastEnergyRecovryTime = value;
    }

    public static int GetEnergy() => UserItemControl.I.GetItemNum(EnergyID);

    /// <summary>The energy that a battle in the selected mission costs.</summary>
    public static int GetCurEnergyCost() => GetEnergyCost(HomeDataCenter.CurMission?.id ?? 0);

    /// <summary>The energy that a battle in this mission costs.</summary>
    public static int GetEnergyCost(int missionId)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        return PlayDataManager.GetMissionMode(missionId) switch
        {
            MissionMode.Hard => constants.HardEnergy,
            MissionMode.Nightmare => constants.HellEnergy,
            _ => constants.NormalEnergy,
        };
    }

    /// <summary>The energy that the mission costs, in the form in which buttons show prices; empty if the mission costs nothing.</summary>
    public static UserItemData[] GetEnergyPrice(int missionId) => GetEnergyCost(missionId) is > 0 and var cost ? [new UserItemData(EnergyID, cost)] : [];

    /// <summary>Takes the energy for a battle. If the player has too little, a window shows where to get more.</summary>
    public bool UsedEnergy(int amount)
    {
        if (isEnergyFull)
            RestartRecoveryInterval();
        var isPaid = UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_使用体力, ""), EnergyID, amount, showLack: true);
        isEnergyFull = false;
        return isPaid;
    }

    /// <summary>Adds energy, even beyond the limit up to which it recovers with time.</summary>
    public void AddEnergy(int amount, ItemWayInfo way)
    {
        UserItemControl.I.AddItem(EnergyID, amount, way, autoConsume: false);
        UpdateIsEnergyFull();
    }

    /// <summary>Adds the energy that has recovered while the player was away, and continues the recovery.</summary>
    public void Open()
    {
        if (RecoveryStartTime == 0)
            RecoveryStartTime = NowSeconds;
        // If the clock was set back, the time that has already passed since the last point still counts.
        var away = Math.Max(NowSeconds - RecoveryStartTime, RecoverInterval - (long)MathF.Ceiling(RecoverLeftTime));
        if (away > RecoverInterval)
        {
            AddRecoveredEnergy((int)Math.Min(away / RecoverInterval, int.MaxValue));
            away %= RecoverInterval;
        }

        RecoveryStartTime = NowSeconds - away;
        RecoverLeftTime = RecoverInterval - away;
        isRecovering = true;
    }

    /// <summary>Writes the minutes and seconds until the next point of energy.</summary>
    public string GetLeftTimeStr() => $" {(int)RecoverLeftTime / 60:00}:{(int)RecoverLeftTime % 60:00}";

    protected override void OnFrame()
    {
        if (!isRecovering || isEnergyFull)
            return;
        RecoverLeftTime -= Time.Delta;
        if (RecoverLeftTime > 0)
            return;
        AddRecoveredEnergy(1);
        RestartRecoveryInterval();
    }

    protected override void OnPauseChanged(bool isPaused) => PauseOrResumeRecovery(!isPaused);

    protected override void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            CountdownControl.I.SetTimeCountDown();
            MsgDispatcher.SendMessage(MyGlobalEventType.RefreshTimeScale);
        }

        PauseOrResumeRecovery(hasFocus);
    }

    private void PauseOrResumeRecovery(bool isSeen)
    {
        isRecovering = false;
        if (isSeen)
            Open();
    }

    private void AddRecoveredEnergy(int points)
    {
        points = Math.Clamp(points, 0, Math.Max(EnergyMax - GetEnergy(), 0));
        UserItemControl.I.AddItem(EnergyID, points, ItemWayInfo.Default, autoConsume: false);
        UpdateIsEnergyFull();
    }

    private void UpdateIsEnergyFull()
    {
        isEnergyFull = GetEnergy() >= EnergyMax;
        if (isEnergyFull)
            RestartRecoveryInterval();
    }

    private void RestartRecoveryInterval()
    {
        RecoverLeftTime = RecoverInterval;
        RecoveryStartTime = NowSeconds;
    }
}
