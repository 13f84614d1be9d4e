namespace Proj_pavik;

/// <content>Two series of rewards: one for the number of videos that the player watches on a day, the other for the total of all purchases.</content>
public sealed partial class DailyPackControl
{
    public const int VideoRewardTrack = 0;
    public const int PurchaseRewardTrack = 1;

    private const int HundredthsPerUnit = 100;

    /// <summary>The divisor for totals from older versions, which didn't count purchases in hundredths.</summary>
    private const int OldPurchaseTotalDivisor = 6;

    /// <summary>The ids of the steps for watched videos, the lowest first.</summary>
    public List<int> videoStepIds => GetStepIds(VideoRewardTrack);

    /// <summary>The ids of the steps for purchases, the lowest first.</summary>
    public List<int> purchaseStepIds => GetStepIds(PurchaseRewardTrack);

    /// <summary>The first step of the track whose reward isn't taken; the last step, if all are.</summary>
    public PackStepRwd? GetPackStep(int track) => GetSteps(track).FirstOrDefault(step => !IsGetPackStepRwd(step.id)) ?? GetSteps(track).LastOrDefault();

    public bool IsGetPackStepRwd(int stepId) => SetDataManager.Instance.GetData(StrConst.StepPackState_ + stepId) == 1;

    /// <param name="text">The progress as a text, such as "3/5".</param>
    /// <param name="remaining">How much is missing until the step is reached.</param>
    /// <returns>The progress as a fraction; 1 or more if the step is reached.</returns>
    public float GetCurStepProgress(PackStepRwd step, out string text, out float remaining)
    {
        if (step.switchtype != VideoRewardTrack && LangModule.LangTypeStatic != ELangType.ZH_CN)
            return GetProgressFromHundredths(step, out text, out remaining);
        var have = step.switchtype == VideoRewardTrack ? DailyDataControl.GetDailyQuestCount(step.key) : PlayDataControl.GetData(StrConst.PurchaseCount);
        text = ProgressFormatter.Format(have, step.progress);
        remaining = step.progress - have;
        return (float)have / step.progress;
    }

    /// <summary>Marks the reward of a step as taken, without giving it; <see cref="ClaimStepReward"/> does both.</summary>
    public void ReceiveStepRwd(int stepId)
    {
        SetDataManager.Instance.SetData(StrConst.StepPackState_ + stepId, 1);
        NotifyStepRedDots();
    }

    /// <summary>Gives the reward of a step, if the step is reached and the reward isn't taken yet.</summary>
    public void ClaimStepReward(PackStepRwd step)
    {
        if (!CanClaimStepReward(step))
            return;
        ReceiveStepRwd(step.id);
        GiveMergedRewards(step.reward, new ItemWayInfo(step.switchtype == VideoRewardTrack ? ItemWay.产出_阶段性奖励_广告 : ItemWay.产出_阶段性奖励_每日, step.id));
    }

    /// <summary>Gives all rewards of the track that can be taken.</summary>
    public void ClaimAllStepRewards(int track) => GetClaimableSteps(track).ForEach(ClaimStepReward);

    /// <summary>The steps of the track whose reward can be taken, the lowest first.</summary>
    public List<PackStepRwd> GetClaimableSteps(int track) => [.. GetSteps(track).Where(CanClaimStepReward)];

    /// <summary>To be called at midnight, when the count of videos starts again. Later, rewards that were taken since midnight could be taken again.</summary>
    public void ResetVideoSteps()
    {
        foreach (var step in GetSteps(VideoRewardTrack))
            SetDataManager.Instance.SetData(StrConst.StepPackState_ + step.id, 0);
        NotifyStepRedDots();
    }

    /// <summary>
    /// Returns whether a step of exactly this track has a reward to take.
    /// Other methods count the third track as a part of the one for purchases.
    /// </summary>
    public bool CheckHasAbleObtain(int track) => CountClaimableSteps(track) > 0;

    /// <summary>
    /// Returns how many steps of exactly this track have a reward to take.
    /// Other methods count the third track as a part of the one for purchases.
    /// </summary>
    public int CountClaimableSteps(int track)
        => PackStepRwdDictionary.GetParamList().Count(step => step.switchtype == track && CanClaimStepReward(step));

    /// <summary>The step that is shown as the final reward of the track.</summary>
    public int GetBigRewardId(int track) => GetSteps(track).FirstOrDefault()?.FinalRewardID ?? 0;

    // To be called when the player has watched a video, bought something or taken the reward of a step.
    private static void NotifyStepRedDots() => NotifyRedDots(RedDotType.StellarBank_AD, RedDotType.StellarBank_Daily, RedDotType.StellarBank_Week);

    private static IEnumerable<PackStepRwd> GetSteps(int track)
    {
        var isForVideos = track == VideoRewardTrack;
        return PackStepRwdDictionary.GetParamList()
            .Where(step => (step.switchtype == VideoRewardTrack) == isForVideos)
            .OrderBy(static step => step.progress);
    }

    private bool CanClaimStepReward(PackStepRwd step) => !IsGetPackStepRwd(step.id) && GetCurStepProgress(step, out _, out _) >= 1;

    private static List<int> GetStepIds(int track) => [.. GetSteps(track).Select(static step => step.id)];

    private static float GetProgressFromHundredths(PackStepRwd step, out string text, out float remaining)
    {
        var have = PlayDataControl.GetData(StrConst.PurchaseCountUSA);
        if (have == 0 && PlayDataControl.GetData(StrConst.PurchaseCount) / OldPurchaseTotalDivisor is > 0 and var old)
        {
            have = old * HundredthsPerUnit;
            PlayDataControl.SetData(StrConst.PurchaseCountUSA, have);
        }

        if (have is > 0 and < HundredthsPerUnit)
            have = HundredthsPerUnit;
        var counted = Math.Min(have, step.progressUSA);
        var countedText = counted > 0 ? $"{counted / HundredthsPerUnit}.{counted % HundredthsPerUnit:00}" : "0";
        text = $"{countedText}/{(float)step.progressUSA / HundredthsPerUnit}";
        remaining = (float)(step.progressUSA - have) / HundredthsPerUnit;
        return (float)have / step.progressUSA;
    }
}
