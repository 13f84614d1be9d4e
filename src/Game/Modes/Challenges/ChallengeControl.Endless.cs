namespace Proj_pavik;

/// <content>What the endless levels pay, by level and by week.</content>
public sealed partial class ChallengeControl
{
    private const int EndlessLevelIndexModulus = 20_000;
    private const int EndlessLevelIdOffset = 200_000;
    private const int FirstEndlessLevelId = 200_001;
    private const int RewardClaimedState = 3;
    private const int MailExpiryDays = 7;
    private const string RewardMailStateKey = "EndlessMail";

    // The game saves this value after sending all rewards by mail. An earlier version of the game sent only the boxes, and saved 1.
    private const int AllRewardsSentState = 2;

    private static readonly TimerBase EndOfWeek = new(1, 4, 0, 0);

    /// <summary>Whether the player can go to the endless levels: once the ladder opens, it takes their place.</summary>
    public static bool IsEndlessAvailable
        => HomeControl.CheckJumpUI(UIEnum.EndlessMainUI, showMessage: false) && !HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false);

    /// <summary>Returns the number of the next level.</summary>
    public int GetEndlessLevelIndex() => PlayDataManager.Instance.GetCurEndlessLevelID() % EndlessLevelIndexModulus;

    public bool IsCanGetEndlessRwd(int rewardId) => PlayDataManager.Instance.GetTotalPassLevelCount() >= rewardId % EndlessLevelIdOffset;

    public bool IsGetedEndlessRwd(int rewardId) => PlayDataManager.Instance.GetEndlessLevelState(rewardId) == RewardClaimedState;

    /// <summary>Returns the boxes that the player has won in the endless levels, but not taken yet.</summary>
    public List<int> GetEndlessUnGetedRwdIDLst()
        => [.. EndlessRewardDictionary.GetParamList().Select(static row => row.id).Where(id => IsCanGetEndlessRwd(id) && !IsGetedEndlessRwd(id))];

    public bool IsEndlessHasRwdCanGet() => GetEndlessUnGetedRwdIDLst().Count > 0;

    /// <summary>Sends the rewards that the player has not taken yet by mail, once, when the ladder replaces the endless levels.</summary>
    public void EndlessRewardsMail()
    {
        var sent = PlayDataControl.GetData(RewardMailStateKey);
        if (sent == AllRewardsSentState || !HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            return;
        PlayDataControl.SetData(RewardMailStateKey, AllRewardsSentState);
        var waiting = GetEndlessUnGetedRwdIDLst();
        // Pays the current week and all earlier weeks that are still unpaid.
        // If an earlier version of the game has already sent a mail, the number of unpaid weeks is wrong, so only the current week is paid.
        var weeks = 1 + (sent == 0 ? ConsumePendingRewardWeeks() : 0);
        int[] rewards =
        [
            .. waiting.SelectMany(static id => EndlessRewardDictionary.GetParam(id)!.rewardLst),
            .. ItemDropHelper.MultiplyCounts(FindWeeklyRewardRank()?.rewardLst ?? [], weeks),
        ];
        if (rewards.Length == 0)
            return;
        // Sending the mail saves the game, so the boxes must be marked as taken before.
        waiting.ForEach(PlayDataManager.Instance.GetEndlessRwd);
        var mail = EmailControl.I.CreateCommentMail("NIRankMailTitle", "NIRankMailBody", rewards, ServerControl.GetServerTime(), MailExpiryDays);
        EmailControl.I.TryAddMail(mail);
    }

    /// <summary>Gives the player the weekly rewards for all weeks that have ended since the last call. The rewards depend on the player's level.</summary>
    public void CheckRankRwd()
    {
        if (ConsumePendingRewardWeeks() is > 0 and var weeks && FindWeeklyRewardRank() is { } rank)
            TempDataManager.Instance.ShowAndGive(
                ItemDropHelper.MultiplyCounts(rank.rewardLst, weeks),
                new ItemWayInfo(ItemWay.产出_模式3排名奖励, EndlessRankDictionary.GetParamList().IndexOf(rank)));
    }

    public EndlessRank? JudgeCurRankPart(int level) => EndlessRank.FindBadgeRank(level);

    /// <summary>Tells the leaderboard of the player's group how many endless levels the player has won.</summary>
    public void SubmitToLeaderboard()
    {
        if (PlayDataManager.Instance.GetTotalPassLevelCount() is > 0 and var passed)
            Rank_Upload.Post(passed, $"Rank_{JudgeCurRankPart(PlayDataManager.Instance.GetCurEndlessLevelID())?.id ?? 0}");
    }

    private static void SendRankRwd() => DailyDataControl.AddData(StrConst.SendRankRwd, 1);

    private static int ConsumePendingRewardWeeks()
    {
        var weeks = DailyDataControl.GetData(StrConst.SendRankRwd);
        DailyDataControl.SetData(StrConst.SendRankRwd, 0);
        return weeks;
    }

    // A player who has not won the first endless level gets no weekly reward.
    private static EndlessRank? FindWeeklyRewardRank()
        => PlayDataManager.Instance.GetEndlessLevelState(FirstEndlessLevelId) > 1
            ? EndlessRank.FindRewardRank(PlayDataManager.Instance.GetCurEndlessLevelID())
            : null;
}
