using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The endless levels.</summary>
public sealed class Model3Control : ModelBaseControl<Model3Control>
{
    private const int EndlessLevels = 200_000;

    /// <summary>The next level follows at once.</summary>
    public bool GoNext { get; set; }

    private static PlayDataManager Progress => PlayDataManager.Instance;

    public override void SwitchListener(int flag)
    {
        base.SwitchListener(flag);
        if (flag == 1)
            GoNext = false;
    }

    protected override void ShowPassResult()
    {
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(CountLoot(), keepPending: false);
        rewards.AddTempPackages(BattleDropControl.I.GetLevelDrops(), keepPending: true);
        rewards.MergePackages();
        Progress.SetEndlessLevelPass();
        var passed = Progress.GetTotalPassLevelCount();
        Rank_Upload.Post(passed, $"Rank_{ChallengeControl.I.JudgeCurRankPart(passed + EndlessLevels)?.id ?? 0}");
        ReportPass();
        ShowResult<ChallengeWinUI>();
    }

    protected override void ShowFailResult()
    {
        ReportFail();
        ShowResult<ChallengeDefeatUI>();
    }

    protected override void EndModel(int settleArgument)
    {
        if (!GoNext)
        {
            base.EndModel(settleArgument);
            return;
        }

        MsgDispatcher.SendMessage(StartKey, 0);
        HomeControl.I.EnterBattle(Progress.GetCurEndlessLevelID(), [], BattleMode.Interminable);
    }

    private protected override void OnDeadTimeOver() => OfferTime();

    private static List<UserItemData> CountLoot()
    {
        var bonus = 1 + PlayerPropertiesManager.Instance.GetAll(false).GoldAddPlus * 0.001f;
        return TempDataManager.SplitRewards(EndlessLevelDictionary.GetParam(Progress.GetCurEndlessLevelID())?.rewardLst ?? [])
            .ConvertAll(item => item.ID == Currency.Gold ? new UserItemData(item.ID, (int)(bonus * item.Num)) : item);
    }
}
