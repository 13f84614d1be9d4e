namespace Proj_pavik;

/// <summary>Counts the turns of the lucky wheel. Certain totals are milestones with a reward; after all rewards of a cycle, the next one begins.</summary>
public sealed class LuckyDrawControl : RichControlBase<LuckyDrawControl>
{
    // The number of turns in a cycle. The last milestone of each row of FortuneWheelTop must need as many.
    private const int MaxGroupTime = 50;

    /// <summary>The number of completed cycles.</summary>
    public int CurRollTime => PlayDataControl.I.GetData(StrConst.LuckyDraw_RollCount);

    /// <summary>How often the player has turned the wheel so far.</summary>
    public int AccumulateCount => DailyDataControl.I.GetData(StrConst.LuckyDraw_AccumulateCount);

    /// <summary>How often the player has turned the wheel in this cycle.</summary>
    public int CurRollCount => AccumulateCount - MaxGroupTime * Math.Min(CurRollTime, RollGroupMax);

    /// <summary>How often the player can still turn the wheel today.</summary>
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

    /// <summary>The milestones of this cycle. After the last cycle of the table, its milestones are used again.</summary>
    public FortuneWheelTop? GetCurFortuneWheelTop() => FortuneWheelTop.FindByCycleOrLast(CurRollTime);

    public List<Fortunewheel> GetCurFortuneWheels() => Fortunewheel.GetWheelFields(CurRollTime);

    public bool IsAccumulateRewardObtained(int cycleId, int step) => PlayDataControl.I.GetData(GetMilestoneKey(cycleId, step)) != 0;

    public void SetAccumulateRewardObtain(int cycleId, int step, int value) => PlayDataControl.I.SetData(GetMilestoneKey(cycleId, step), value);

    /// <summary>Whether a milestone is reached and not taken.</summary>
    public bool CanClaimMilestone(FortuneWheelTop cycle, int step) => CurRollCount >= cycle.NeedCount[step] && !IsAccumulateRewardObtained(cycle.id, step);

    /// <summary>How many milestones are reached and not taken.</summary>
    public int CountClaimableMilestones()
        => GetCurFortuneWheelTop() is { } cycle ? Enumerable.Range(0, cycle.NeedCount.Length).Count(step => CanClaimMilestone(cycle, step)) : 0;

    public bool HasAccumulateRewardCanGet() => CountClaimableMilestones() > 0;

    /// <summary>Gives the reward of a milestone. The caller has to check that the milestone is reached.</summary>
    public void ReceiveAccumulateReward(int cycleId, int step)
    {
        if (FortuneWheelTopDictionary.GetParam(cycleId) is not { } cycle)
            return;
        var rewards = TempDataManager.SplitRewards(cycle.Rewards);
        if (step >= rewards.Count)
            return;
        SetAccumulateRewardObtain(cycleId, step, 1);
        CheckEnterNextRoll();
        TempDataManager.Instance.ShowAndGive([rewards[step]], ItemWay.产出_幸运转盘累计次数奖励);
    }

    public void AddDailyCostCount(int turns)
    {
        DailyDataControl.I.AddData(StrConst.LuckyDraw_DailyCostCount, turns);
        DailyDataControl.I.AddData(StrConst.LuckyDraw_AccumulateCount, turns);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_LuckyDraw, AccumulateCount);
    }

    private static string GetMilestoneKey(int cycleId, int step) => string.Format(StrConst.LD_ARS, cycleId, step);

    private void CheckEnterNextRoll()
    {
        if (GetCurFortuneWheelTop() is not { } cycle || Enumerable.Range(0, cycle.NeedCount.Length).Any(step => !IsAccumulateRewardObtained(cycle.id, step)))
            return;
        PlayDataControl.I.SetData(StrConst.LuckyDraw_RollCount, Math.Min(CurRollTime + 1, RollGroupMax));
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshLuckyDraw);
    }
}
