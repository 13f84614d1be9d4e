namespace Proj_pavik;

/// <content>Two tracks of steps: one counts the videos of a day, the other all that was ever bought.</content>
public sealed partial class DailyPackControl
{
    public const int StepsOfVideos = 0;
    public const int StepsOfPurchases = 1;

    private const int Hundred = 100;

    /// <summary>What a purchase total from before hundredths were counted is divided by.</summary>
    private const int OldRate = 6;

    /// <summary>The steps of the first track, the lowest first.</summary>
    public List<int> videoStepIds => GetStepIds(StepsOfVideos);

    /// <inheritdoc cref="videoStepIds"/>
    public List<int> purchaseStepIds => GetStepIds(StepsOfPurchases);

    /// <summary>The track's first step that was not taken, or its last one.</summary>
    public PackStepRwd? GetPackStep(int track) => StepsOf(track).FirstOrDefault(step => !IsGetPackStepRwd(step.id)) ?? StepsOf(track).LastOrDefault();

    public bool IsGetPackStepRwd(int stepId) => SetDataManager.Instance.GetData(StrConst.StepPackState_ + stepId) == 1;

    /// <param name="text">How much there is of how much.</param>
    /// <param name="remaining">What is missing.</param>
    /// <returns>1 or more once the step is reached.</returns>
    public float GetCurStepProgress(PackStepRwd step, out string text, out float remaining)
    {
        if (step.switchtype != StepsOfVideos && LangModule.LangTypeStatic != ELangType.ZH_CN)
            return GetProgressInHundredths(step, out text, out remaining);
        var have = step.switchtype == StepsOfVideos ? Today.GetDailyQuestCount(step.key) : Progress.GetData(StrConst.PurchaseCount);
        (text, remaining) = (GoalCount.Write(have, step.progress), step.progress - have);
        return (float)have / step.progress;
    }

    /// <summary>Marks the step as taken; <see cref="TakeStep"/> also gives what it brings.</summary>
    public void ReceiveStepRwd(int stepId)
    {
        SetDataManager.Instance.SetData(StrConst.StepPackState_ + stepId, 1);
        NotifySteps();
    }

    /// <summary>Takes the step if it is reached and was not taken yet.</summary>
    public void TakeStep(PackStepRwd step)
    {
        if (!CanTake(step))
            return;
        ReceiveStepRwd(step.id);
        GiveTogether(step.reward, new ItemWayInfo(step.switchtype == StepsOfVideos ? ItemWay.产出_阶段性奖励_广告 : ItemWay.产出_阶段性奖励_每日, step.id));
    }

    /// <summary>Takes all steps of the track that are reached and were not taken yet.</summary>
    public void TakeSteps(int track) => GetReached(track).ForEach(TakeStep);

    /// <summary>The steps of the track that wait to be taken, the lowest first.</summary>
    public List<PackStepRwd> GetReached(int track) => [.. StepsOf(track).Where(CanTake)];

    /// <summary>At midnight, from which on videos are counted: later, what was taken since could be taken again.</summary>
    public void ResetStepsOfVideos()
    {
        foreach (var step in StepsOf(StepsOfVideos))
            SetDataManager.Instance.SetData(StrConst.StepPackState_ + step.id, 0);
        NotifySteps();
    }

    /// <summary>Whether a step of exactly this track waits to be taken.</summary>
    public bool CheckHasAbleObtain(int track) => CountSteps(track) > 0;

    /// <summary>How many steps of exactly this track wait to be taken.</summary>
    public int CountSteps(int track)
        => PackStepRwdDictionary.GetParamList().Count(step => step.switchtype == track && CanTake(step));

    /// <summary>The step that the track leads to.</summary>
    public int GetBigRewardId(int track) => StepsOf(track).FirstOrDefault()?.FinalRewardID ?? 0;

    // Something was watched, bought or taken.
    private static void NotifySteps() => Notify(RedDotType.StellarBank_AD, RedDotType.StellarBank_Daily, RedDotType.StellarBank_Week);

    private static IEnumerable<PackStepRwd> StepsOf(int track)
        => PackStepRwdDictionary.GetParamList().Where(step => step.switchtype == StepsOfVideos == (track == StepsOfVideos)).OrderBy(static step => step.progress);

    private bool CanTake(PackStepRwd step) => !IsGetPackStepRwd(step.id) && GetCurStepProgress(step, out _, out _) >= 1;

    private static List<int> GetStepIds(int track) => [.. StepsOf(track).Select(static step => step.id)];

    private static float GetProgressInHundredths(PackStepRwd step, out string text, out float remaining)
    {
        var have = Progress.GetData(StrConst.PurchaseCountUSA);
        if (have == 0 && Progress.GetData(StrConst.PurchaseCount) / OldRate is > 0 and var old)
            Progress.SetData(StrConst.PurchaseCountUSA, have = old * Hundred);
        if (have is > 0 and < Hundred)
            have = Hundred;
        var counted = Math.Min(have, step.progressUSA);
        text = $"{(counted > 0 ? $"{counted / Hundred}.{counted % Hundred:00}" : "0")}/{(float)step.progressUSA / Hundred}";
        remaining = (float)(step.progressUSA - have) / Hundred;
        return (float)have / step.progressUSA;
    }
}
