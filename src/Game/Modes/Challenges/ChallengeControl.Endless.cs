namespace Proj_pavik;

/// <content>What the endless levels pay, by level and by week.</content>
public sealed partial class ChallengeControl
{
    private const int EndlessIndexRange = 20_000;
    private const int EndlessLevels = 200_000;
    private const int FirstEndlessLevel = 200_001;
    private const int RewardTaken = 3;
    private const int DaysOfMail = 7;
    private const string MailKey = "EndlessMail";

    // An earlier version sent the boxes alone, and saved 1.
    private const int AllSent = 2;

    private static readonly TimerBase EndOfWeek = new(1, 4, 0, 0);

    /// <summary>Whether the player can go to the endless levels: once the newer ladder opens, it takes their place.</summary>
    public static bool IsEndlessOpen => HomeControl.CheckJumpUI(UIEnum.EndlessMainUI, showMessage: false) && !HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false);

    /// <summary>The number of the level that is next.</summary>
    public int GetEndlessLevelIndex() => PlayDataManager.Instance.GetCurEndlessLevelID() % EndlessIndexRange;

    public bool IsCanGetEndlessRwd(int rewardId) => PlayDataManager.Instance.GetTotalPassLevelCount() >= rewardId % EndlessLevels;

    public bool IsGetedEndlessRwd(int rewardId) => PlayDataManager.Instance.GetEndlessLevelState(rewardId) == RewardTaken;

    /// <summary>The boxes on the way that wait.</summary>
    public List<int> GetEndlessUnGetedRwdIDLst()
        => [.. EndlessRewardDictionary.GetParamList().Select(static row => row.id).Where(id => IsCanGetEndlessRwd(id) && !IsGetedEndlessRwd(id))];

    public bool IsEndlessHasRwdCanGet() => GetEndlessUnGetedRwdIDLst().Count > 0;

    /// <summary>Once, when the newer ladder takes the place of the endless levels: what still waits there comes by mail.</summary>
    public void EndlessRewardsMail()
    {
        var sent = Progress.GetData(MailKey);
        if (sent == AllSent || !HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            return;
        Progress.SetData(MailKey, AllSent);
        var waiting = GetEndlessUnGetedRwdIDLst();
        // The last week ends here, too, and those before it may still wait. Behind an earlier version's mail nobody can tell: they went on being counted.
        var weeks = 1 + (sent == 0 ? TakeWeeks() : 0);
        int[] rewards = [.. waiting.SelectMany(static id => EndlessRewardDictionary.GetParam(id)!.rewardLst), .. ItemDropHelper.Times(FindBandOfWeek()?.rewardLst ?? [], weeks)];
        if (rewards.Length == 0)
            return;
        // The mail saves, and the boxes must be gone by then.
        waiting.ForEach(PlayDataManager.Instance.GetEndlessRwd);
        EmailControl.I.TryAddMail(EmailControl.I.CreateCommentMail("NIRankMailTitle", "NIRankMailBody", rewards, ServerControl.GetServerTime(), DaysOfMail));
    }

    /// <summary>Gives the reward for the player's level for each week that has ended since the last look.</summary>
    public void CheckRankRwd()
    {
        if (TakeWeeks() is > 0 and var weeks && FindBandOfWeek() is { } band)
            TempDataManager.Instance.Give(ItemDropHelper.Times(band.rewardLst, weeks), new ItemWayInfo(ItemWay.产出_模式3排名奖励, EndlessRankDictionary.GetParamList().IndexOf(band)));
    }

    public EndlessRank? JudgeCurRankPart(int level) => EndlessRank.OfBadge(level);

    /// <summary>Tells the leaderboard that the player is shown how many endless levels he has won.</summary>
    public void TellLeaderboard()
    {
        if (PlayDataManager.Instance.GetTotalPassLevelCount() is > 0 and var passed)
            Rank_Upload.Post(passed, $"Rank_{JudgeCurRankPart(PlayDataManager.Instance.GetCurEndlessLevelID())?.id ?? 0}");
    }

    private static void SendRankRwd() => Today.AddData(StrConst.SendRankRwd, 1);

    private static int TakeWeeks()
    {
        var weeks = Today.GetData(StrConst.SendRankRwd);
        Today.SetData(StrConst.SendRankRwd, 0);
        return weeks;
    }

    // Nobody without a lamp has one.
    private static EndlessRank? FindBandOfWeek()
        => PlayDataManager.Instance.GetEndlessLevelState(FirstEndlessLevel) > 1 ? EndlessRank.OfReward(PlayDataManager.Instance.GetCurEndlessLevelID()) : null;
}
