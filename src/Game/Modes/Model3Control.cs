/*
 * Runs an endless level through the overrides that the base battle flow calls. PrepareBattle loads
 * the level's rewards, and a win adds and records them before the result window opens. Once that
 * is settled, EndModel goes home or, with GoNext set, straight into another battle.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The endless levels.</summary>
public sealed class Model3Control : ModelBaseControl<Model3Control>
{
    /// <summary>
    /// Kept for the whole battle, because the rewards are calculated again after RecordPass.
    /// </summary>
    private int[] levelRewards = [];

    /// <summary>Whether the next level begins right after this one.</summary>
    public bool GoNext { get; set; }

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    public override void SwitchListener(int flag)
    {
        base.SwitchListener(flag);
        if (flag == 1)
            GoNext = false;
    }

    public override void PrepareBattle(Mission? mission)
        => levelRewards = EndlessLevelDictionary.GetParam(PlayDataManager.GetCurEndlessLevelID())?.rewardLst ?? [];

    protected override void ShowPassResult()
    {
        ReportPassToStatistics();
        ShowResult<ChallengeWinUI>();
    }

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<ChallengeDefeatUI>();
    }

    protected override void EndModel(int settleArgument)
    {
        if (!GoNext)
        {
            base.EndModel(settleArgument);
            return;
        }

        // The 0 removes this battle's listeners but keeps GoNext, which only a start with 1
        // clears.
        MsgDispatcher.SendMessage(StartKey, 0);
        HomeControl.I.EnterBattle(PlayDataManager.GetCurEndlessLevelID(), [], BattleMode.Interminable);
    }

    /// <summary>
    /// Returns totals: if gold rises from 100 to 130 between calls, the base adds only 30.
    /// </summary>
    private protected override IEnumerable<UserItemData> CalculateRewards()
        => ApplyGoldFactor(TempDataManager.SplitRewards(levelRewards)).Concat(BattleDropControl.I.GetLevelDrops());

    private protected override void RecordPass()
    {
        PlayDataManager.SetEndlessLevelPass();
        ChallengeControl.I.SubmitToLeaderboard();
    }

    private protected override void OnDeadTimeOver() => OfferExtraTimeOrLose();
}
