namespace Proj_pavik;

/// <content>The pass with rewards for levels that the player has won. It has a free track, and one that opens with each tier's first level.</content>
public sealed partial class NewInfinityControl
{
    private const int LockedState = 0;
    private const int ClaimableState = 1;
    private const int ClaimedState = 2;

    private static List<NewInfinityPass> PassSteps => NewInfinityPassDictionary.GetParamList();

    public List<NewInfinityPass>? GetPassConfig(int tier)
    {
        if (PassSteps.FindAll(step => step.sortType == tier) is { Count: > 0 } steps)
            return steps;
        Utils_Log.LogActivity($"未找到{tier}阶的通行证数据");
        return null;
    }

    /// <summary>Returns the state of a reward: 0 locked, 1 can be taken, 2 already taken.</summary>
    public int GetPassRewardState(int stepId, bool isFree)
        => NewInfinityPassDictionary.Contain(stepId) ? PlayDataControl.GetData(GetPassRewardKey(stepId, isFree)) : LockedState;

    public void SetPassRewardState(int stepId, int state, bool isFree)
    {
        if (NewInfinityPassDictionary.Contain(stepId))
            PlayDataControl.SetData(GetPassRewardKey(stepId, isFree), state);
    }

    /// <summary>Returns whether the second track of a tier is open.</summary>
    public bool CheckPassBonusState(int tier) => GetTargetPassBonus(tier) is { } bonus && IsBonusUnlocked(bonus);

    public NIPassBonus? GetTargetPassBonus(int tier) => NIPassBonusDictionary.GetParamList().Find(bonus => bonus.targetLv == tier);

    /// <summary>Returns the bonus that makes the player's ship stronger on the ladder, or null if the player has none.</summary>
    public NIPassBonus? GetCurNIPassBonus() => NIPassBonusDictionary.GetParamList().FindLast(IsBonusUnlocked);

    /// <summary>Returns whether the player can take any reward of that tier.</summary>
    public bool CheckPassRewardState(int tier) => CountClaimablePassRewards(tier) > 0;

    /// <summary>Returns how many rewards of that tier the player can take.</summary>
    public int CountClaimablePassRewards(int tier) => PassSteps.Where(step => step.sortType == tier).Sum(step => GetClaimablePassTracks(step).Count());

    public void ObtainPassReward(int stepId, bool isFree, bool show)
    {
        if (GetPassRewardState(stepId, isFree) != ClaimableState || NewInfinityPassDictionary.GetParam(stepId) is not { } step)
            return;
        SetPassRewardState(stepId, ClaimedState, isFree);
        TempDataManager.Instance.AddTempPackages(TempDataManager.SplitRewards(isFree ? step.FreeRewards : step.PayRewards), keepPending: true);
        if (show)
            ShowRewards();
    }

    /// <summary>Takes all rewards of that tier that can be taken.</summary>
    public void ObtainAllReward(int tier)
    {
        var steps = PassSteps.Where(step => step.sortType == tier);
        (int Step, bool IsFree)[] claimable = [.. steps.SelectMany(step => GetClaimablePassTracks(step).Select(isFree => (step.id, isFree)))];
        if (claimable.Length == 0)
            return;
        foreach (var (step, isFree) in claimable)
            ObtainPassReward(step, isFree, show: false);
        ShowRewards();
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityReward);
    }

    /// <summary>Sets the states of all rewards again, by the levels that the player has won.</summary>
    internal void ResetPassRewards()
    {
        foreach (var step in PassSteps)
            SetPassStepStates(step, step.passLv <= GetNIMaxLevel() ? ClaimableState : LockedState);
    }

    private static string GetPassRewardKey(int stepId, bool isFree) => (isFree ? StrConst.NIPRFree_ : StrConst.NIPR_) + stepId;

    private static bool IsBonusUnlocked(NIPassBonus bonus) => PlayDataControl.GetData(StrConst.ProductBoughtCountPrefix + bonus.pId) > 0;

    private static void ShowRewards() => TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_新无尽通行证);

    private void UnlockPassStep(NewInfinityPass step)
    {
        SetPassStepStates(step, ClaimableState);

        // Nobody can buy the second track, although it is saved like a bought product: the player gets it with the first step of a tier.
        if (GetTargetPassBonus(step.sortType) is { } bonus)
            PlayDataControl.SetData(StrConst.ProductBoughtCountPrefix + bonus.pId, 1);
    }

    private void SetPassStepStates(NewInfinityPass step, int state)
    {
        SetPassRewardState(step.id, state, isFree: true);
        SetPassRewardState(step.id, state, isFree: false);
    }

    // Lists the rewards of a step that can be taken: true stands for the reward on the free track, false for the reward on the second track.
    private IEnumerable<bool> GetClaimablePassTracks(NewInfinityPass step)
    {
        if (step.passLv > GetNIMaxLevel())
            yield break;
        if (GetPassRewardState(step.id, isFree: true) == ClaimableState)
            yield return true;
        if (CheckPassBonusState(step.sortType) && GetPassRewardState(step.id, isFree: false) == ClaimableState)
            yield return false;
    }
}
