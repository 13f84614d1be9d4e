namespace Proj_pavik;

/// <summary>Counts the turns of the lucky wheel: those of a day, and those that its milestones ask for. Once all milestones of a cycle are taken, the next one begins.</summary>
public sealed class LuckyDrawControl : RichControlBase<LuckyDrawControl>
{
    private const int MaxGroupTime = 50;

    /// <summary>Cycles that are complete.</summary>
    public int CurRollTime => PlayDataControl.I.GetData(StrConst.LuckyDraw_RollCount);

    /// <summary>All turns ever.</summary>
    public int AccumulateCount => DailyDataControl.I.GetData(StrConst.LuckyDraw_AccumulateCount);

    /// <summary>Turns in this cycle.</summary>
    public int CurRollCount => AccumulateCount - MaxGroupTime * Math.Min(CurRollTime, RollGroupMax);

    /// <summary>Turns left today.</summary>
    public int RemainingCount => ConfigMgr.Instance.constSettingConfig.Fortunewheel_Times - DailyDataControl.I.GetData(StrConst.LuckyDraw_DailyCostCount);

    public bool HasLuckyDrawCount => RemainingCount > 0;

    internal static int RollGroupMax => FortuneWheelTopDictionary.GetParamList().LastOrDefault()?.id ?? 0;

    public override void DefaultListener()
        => RegListener(MyGlobalEventType.CD_LuckyDrawFreeTimeOver, static _ => RedDotCtr.I.NotifyAll(RedDotType.LuckyDrawFree));

    public override void InitAfterLogin()
    {
        if (!CustomInit)
        {
            CustomInit = true;
            LuckyDrawDeveloperCommands.Register();
            SwitchListener(true);
        }

        CheckEnterNextRoll();
    }

    /// <summary>The milestones of this cycle; those of the last one stay.</summary>
    public FortuneWheelTop? GetCurFortuneWheelTop() => FortuneWheelTop.OfCycle(CurRollTime);

    public List<Fortunewheel> GetCurFortuneWheels() => Fortunewheel.OfCycle(CurRollTime);

    public bool IsAccumulateRewardObtained(int cycleId, int step) => PlayDataControl.I.GetData(KeyOf(cycleId, step)) != 0;

    public void SetAccumulateRewardObtain(int cycleId, int step, int value) => PlayDataControl.I.SetData(KeyOf(cycleId, step), value);

    /// <summary>Whether a milestone is reached and not taken.</summary>
    public bool CanGetAccumulateReward(FortuneWheelTop cycle, int step) => CurRollCount >= cycle.NeedCount[step] && !IsAccumulateRewardObtained(cycle.id, step);

    /// <summary>How many milestones are reached and not taken.</summary>
    public int CountAccumulateRewards()
        => GetCurFortuneWheelTop() is { } cycle ? Enumerable.Range(0, cycle.NeedCount.Length).Count(step => CanGetAccumulateReward(cycle, step)) : 0;

    public bool HasAccumulateRewardCanGet() => CountAccumulateRewards() > 0;

    /// <summary>Gives what a milestone brings. Whoever offers it has seen to it that it is reached.</summary>
    public void ReceiveAccumulateReward(int cycleId, int step)
    {
        if (FortuneWheelTopDictionary.GetParam(cycleId) is not { } cycle || TempDataManager.SplitRewards(cycle.Rewards) is not { } rewards || step >= rewards.Count)
            return;
        SetAccumulateRewardObtain(cycleId, step, 1);
        CheckEnterNextRoll();
        TempDataManager.Instance.Give([rewards[step]], ItemWay.产出_幸运转盘累计次数奖励);
    }

    public void AddDailyCostCount(int turns)
    {
        DailyDataControl.I.AddData(StrConst.LuckyDraw_DailyCostCount, turns);
        DailyDataControl.I.AddData(StrConst.LuckyDraw_AccumulateCount, turns);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_LuckyDraw, AccumulateCount);
    }

    private static string KeyOf(int cycleId, int step) => string.Format(StrConst.LD_ARS, cycleId, step);

    private void CheckEnterNextRoll()
    {
        if (GetCurFortuneWheelTop() is not { } cycle || Enumerable.Range(0, cycle.NeedCount.Length).Any(step => !IsAccumulateRewardObtained(cycle.id, step)))
            return;
        PlayDataControl.I.SetData(StrConst.LuckyDraw_RollCount, Math.Min(CurRollTime + 1, RollGroupMax));
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshLuckyDraw);
    }
}
