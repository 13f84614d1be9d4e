namespace Proj_pavik.UI.MainMenu;

/// <summary>The overview of the ladder's leaderboard: the first three players, the weekly reward for each place, and the player's own place.</summary>
public sealed class NewInfinityRankUI : UIOrderBase
{
    private static readonly string[] LeaderOutletNames = ["RankF", "RankS", "RankT"];

    private readonly RankTitleItem[] leaderViews = [.. LeaderOutletNames.Select(static _ => new RankTitleItem())];

    private long displayedSeconds = -1;

    public NewInfinityRankUI() => Weight = 50;

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("btn_Reward").AddClick(static () => UIModule.Show<NIImpactRankUI>());
        foreach (var (leader, place) in leaderViews.Zip(LeaderOutletNames))
            leader.InstantiateNoNewItem(Get(place));
        ShowRanking();
        // The places can change while the window is open, also because a new week begins.
        Listen(MyGlobalEventType.RefreshRankData, _ => ShowRanking());
        CallEveryFrame(UpdateCountdown);
    }

    private void ShowRanking()
    {
        var best = NewInfinity.GetRankDataList(0);
        foreach (var (i, leader) in leaderViews.Index())
            leader.SetData(best.ElementAtOrDefault(i));
        RefreshMyRank();
        // The last row is for players whose place is too low for the leaderboard, so it gets no cell.
        Cells<NewInfinityRankItem>("rankItem").Show(
            NewInfinityRankDictionary.GetParamList().SkipLast(1).Index(), (tier, band) => tier.SetData(band.Item, best.ElementAtOrDefault(band.Index)));
    }

    private void RefreshMyRank()
    {
        var bands = NewInfinityRankDictionary.GetParamList();
        var lastCounted = bands[^1].rankRange[0] - 1;
        var rank = NewInfinity.GetOwnRank();
        var isCounted = rank >= 1 && rank <= lastCounted;
        Get<Text>("text_myRankNum").Content = isCounted ? $"{rank}" : $"{lastCounted}+";
        Get<Text>("text_myStageNum").Content = LangText.GetFormat("NIRankStageCount", Math.Max(0, NewInfinity.GetNIMaxLevel()));
        Get<Image>("img_myAvatarDef").SetSpriteAuto(PlayerAvatarDictionary.GetParam(UserDataManager.Instance.GetUserAvatar())?.avatarSprite);
        Get<Text>("myName").Content = BotRankHelper.GetMyConfig().NPCName;
        Cells<BoxRewardItem>("myRewards").Show(TempDataManager.SplitRewards((isCounted ? NewInfinityRank.FindByRankOrLast(rank) : bands[^1])!.Rewards));
    }

    private void UpdateCountdown()
    {
        var seconds = CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_NIRankReward);
        if (seconds == displayedSeconds)
            return;
        displayedSeconds = seconds;
        Get<Text>("text_timeRefresh").Content = LangText.GetFormat("NIRewardRefresh", DateTools.FormatToDay(seconds));
    }
}
