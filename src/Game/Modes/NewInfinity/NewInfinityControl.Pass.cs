namespace Proj_pavik;

/// <content>The pass: a free track, and a second one that opens with a tier's first level.</content>
public sealed partial class NewInfinityControl
{
    private const int Locked = 0;
    private const int Claimable = 1;
    private const int Claimed = 2;

    private static List<NewInfinityPass> Steps => NewInfinityPassDictionary.GetParamList();

    public List<NewInfinityPass>? GetPassConfig(int tier)
    {
        if (Steps.FindAll(step => step.sortType == tier) is { Count: > 0 } steps)
            return steps;
        Utils_Log.LogActivity($"未找到{tier}阶的通行证数据");
        return null;
    }

    /// <summary>0 for locked, 1 for what can be taken, 2 for what was.</summary>
    public int GetPassRewardState(int stepId, bool isFree) => NewInfinityPassDictionary.Contain(stepId) ? Progress.GetData(GetKey(stepId, isFree)) : Locked;

    public void SetPassRewardState(int stepId, int state, bool isFree)
    {
        if (NewInfinityPassDictionary.Contain(stepId))
            Progress.SetData(GetKey(stepId, isFree), state);
    }

    /// <summary>Whether the second track of a tier is open.</summary>
    public bool CheckPassBonusState(int tier) => GetTargetPassBonus(tier) is { } bonus && IsOpen(bonus);

    public NIPassBonus? GetTargetPassBonus(int tier) => NIPassBonusDictionary.GetParamList().Find(bonus => bonus.targetLv == tier);

    /// <summary>What strengthens the player's ship on the ladder.</summary>
    public NIPassBonus? GetCurNIPassBonus() => NIPassBonusDictionary.GetParamList().FindLast(IsOpen);

    /// <summary>Whether something of a tier waits.</summary>
    public bool CheckPassRewardState(int tier) => CountPassRewards(tier) > 0;

    /// <summary>How many rewards of the tier can be taken.</summary>
    public int CountPassRewards(int tier) => Steps.Where(step => step.sortType == tier).Sum(step => GetWaiting(step).Count());

    public void ObtainPassReward(int stepId, bool isFree, bool show)
    {
        if (GetPassRewardState(stepId, isFree) != Claimable || NewInfinityPassDictionary.GetParam(stepId) is not { } step)
            return;
        SetPassRewardState(stepId, Claimed, isFree);
        TempDataManager.Instance.AddTempPackages(TempDataManager.SplitRewards(isFree ? step.FreeRewards : step.PayRewards), keepPending: true);
        if (show)
            ShowRewards();
    }

    /// <summary>Takes everything of a tier that waits.</summary>
    public void ObtainAllReward(int tier)
    {
        (int Step, bool IsFree)[] waiting = [.. Steps.Where(step => step.sortType == tier).SelectMany(step => GetWaiting(step).Select(isFree => (step.id, isFree)))];
        if (waiting.Length == 0)
            return;
        foreach (var (step, isFree) in waiting)
            ObtainPassReward(step, isFree, show: false);
        ShowRewards();
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityReward);
    }

    /// <summary>All states anew, by the levels that were passed.</summary>
    internal void ResetPass()
    {
        foreach (var step in Steps)
            SetStates(step, step.passLv <= GetNIMaxLevel() ? Claimable : Locked);
    }

    private static string GetKey(int stepId, bool isFree) => (isFree ? StrConst.NIPRFree_ : StrConst.NIPR_) + stepId;

    private static bool IsOpen(NIPassBonus bonus) => Progress.GetData(StrConst.ProductBought + bonus.pId) > 0;

    private static void ShowRewards() => TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_新无尽通行证);

    private void OpenStep(NewInfinityPass step)
    {
        SetStates(step, Claimable);

        // Nothing sells the second track: whoever passes the first level of a tier has it.
        if (GetTargetPassBonus(step.sortType) is { } bonus)
            Progress.SetData(StrConst.ProductBought + bonus.pId, 1);
    }

    private void SetStates(NewInfinityPass step, int state)
    {
        SetPassRewardState(step.id, state, isFree: true);
        SetPassRewardState(step.id, state, isFree: false);
    }

    // The tracks of a step on which something can be taken.
    private IEnumerable<bool> GetWaiting(NewInfinityPass step)
    {
        if (step.passLv > GetNIMaxLevel())
            yield break;
        if (GetPassRewardState(step.id, isFree: true) == Claimable)
            yield return true;
        if (CheckPassBonusState(step.sortType) && GetPassRewardState(step.id, isFree: false) == Claimable)
            yield return false;
    }
}
