namespace Proj_pavik;

/// <summary>Seasons of ranked matches are months, which change on the first at 04:00 UTC.</summary>
public static class PvpSeason
{
    private const int HourOfChange = 4;
    private const int Video = 1001;

    private static PvpMatchControl Match => PvpMatchControl.I;

    /// <summary>When the season of that second ends; both count from the epoch.</summary>
    public static long CalcSeasonEnd(long second)
    {
        var now = DateTimeOffset.FromUnixTimeSeconds(second);
        var change = new DateTimeOffset(now.Year, now.Month, 1, HourOfChange, 0, 0, TimeSpan.Zero);
        return (now < change ? change : change.AddMonths(1)).ToUnixTimeSeconds();
    }

    /// <summary>Pays a season that has ended since the last payment. Who has never flown a ranked match gets his first score.</summary>
    public static void CheckSeason(long now)
    {
        if (Match.GetPvpRankScore() < 0)
        {
            Match.InitPvpRankScore();
            Match.SetPvpSeasonRewardGet(now);
        }
        else if (CalcSeasonEnd(Match.GetPvpSeasonRewardGet()) < CalcSeasonEnd(now))
            GrantSeasonReward(now);
    }

    private static void GrantSeasonReward(long now)
    {
        if (PvpMatchControl.GetRankConfigByScore(Match.GetPvpRankScore()) is not { } rank)
            return;
        // First what is taken, then what it brings: every save holds both.
        Match.SetPvpSeasonRewardGet(now);
        Match.ResetPvpRankScore(rank.SettleScore);
        Match.PvpDailyUpdate();
        TempDataManager.Instance.AddTempPackages(RankRewards.Read(rank.Rewards), keepPending: true);
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_Pvp赛季结算, videoID: Video, tips: LangText.GetFormat("Pvp_SeasonReward", LangText.GetText(rank.Name)));
    }
}
