namespace Proj_pavik;

/// <summary>The seasons of ranked matches, and their rewards. A season takes a month, and ends on the first of the next month at 04:00 UTC.</summary>
public static class PvpSeason
{
    private const int SeasonChangeHour = 4;
    private const int RewardVideoId = 1001;

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    /// <summary>Returns when the season ends that runs at the given time. Both times are in seconds since 1970.</summary>
    public static long CalcSeasonEnd(long second)
    {
        var now = DateTimeOffset.FromUnixTimeSeconds(second);
        var change = new DateTimeOffset(now.Year, now.Month, 1, SeasonChangeHour, 0, 0, TimeSpan.Zero);
        return (now < change ? change : change.AddMonths(1)).ToUnixTimeSeconds();
    }

    /// <summary>
    /// Gives the rewards of a season if one has ended since the last rewards.
    /// A player without a ranked score gets the starting score instead.
    /// </summary>
    public static void GrantSeasonRewardIfDue(long now)
    {
        if (PvpMatchControl.GetPvpRankScore() < 0)
        {
            PvpMatchControl.InitPvpRankScore();
            PvpMatchControl.SetPvpSeasonRewardGet(now);
        }
        else if (CalcSeasonEnd(PvpMatchControl.GetPvpSeasonRewardGet()) < CalcSeasonEnd(now))
            GrantSeasonReward(now);
    }

    private static void GrantSeasonReward(long now)
    {
        if (PvpMatchControl.GetRankConfigByScore(PvpMatchControl.GetPvpRankScore()) is not { } rank)
            return;
        // The season is marked as paid before the rewards are added, so that no save can contain the rewards without the mark.
        PvpMatchControl.SetPvpSeasonRewardGet(now);
        PvpMatchControl.ResetPvpRankScore(rank.SettleScore);
        PvpMatchControl.PvpDailyUpdate();
        TempDataManager.Instance.AddTempPackages(RankRewards.ParseRewards(rank.Rewards), keepPending: true);
        TempDataManager.Instance.ShowRewardsUI(
            ItemWay.产出_Pvp赛季结算,
            videoID: RewardVideoId,
            tips: LangText.GetFormat("Pvp_SeasonReward", LangText.GetText(rank.Name)));
    }
}
