/*
 * InitRank picks the band for the player's current level and posts a query for that band's
 * leaderboard. The answer comes back later as a Rank_Reveiver event, so Awake starts listening
 * before it asks. ShowRanking then spreads the entries over the three leader places, the rows
 * below them and the player's own row. The lamps in the rows are counted against the band stored
 * by the latest InitRank. A separate timer redraws the countdown once a second.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The leaderboard of the endless lane, for the section of levels that the player has reached, with the time until the next weekly rewards.</summary>
public sealed class ChallengeRankUI : UIOrderBase
{
    private const int FirstLevelId = 200_001;
    private const int MaxRows = 8;
    private const int PassedState = 2;
    private const int Unranked = -1;
    private const float TimeTipIntervalSeconds = 1;

    private static readonly string[] LeaderOutletNames = ["RankF", "RankS", "RankT"];

    private readonly LaneLeaderItem[] leaderItems = [.. LeaderOutletNames.Select(static _ => new LaneLeaderItem())];

    private EndlessRank? band;
    /// <summary>
    /// Starts at the full interval, so the first call of UpdateTimeTip writes the countdown at once
    /// instead of after a second.
    /// </summary>
    private float tipTimer = TimeTipIntervalSeconds;

    public ChallengeRankUI() => Weight = 100;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    /// <summary>Asks for the leaderboard again, because a new week may have begun while another window was open.</summary>
    public override void OnWakeup() => InitRank();

    protected override void Awake()
    {
        Get<Button>("CloseBtn").AddClick(CloseSelf);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Listen(MyGlobalEventType.Rank_Reveiver, OnRankReceived);
        CallEveryFrame(UpdateTimeTip);
        foreach (var (leader, place) in leaderItems.Zip(LeaderOutletNames))
            leader.InstantiateNoNewItem(Get(place));
        InitRank();
        base.Awake();
    }

    private void InitRank()
    {
        band = ChallengeControl.I.JudgeCurRankPart(PlayDataManager.GetCurEndlessLevelID());
        Get<LocalisedView>("RankImg").Key = band?.icon ?? "";
        UpdateTimeTip();
        // Until the first level's state reaches 2, no query goes out and the window gets no
        // ranking from here. Without a band the query asks for Rank_0.
        if (PlayDataManager.GetEndlessLevelState(FirstLevelId) >= PassedState)
            Rank_Query.Post($"Rank_{band?.id ?? 0}");
    }

    private void UpdateTimeTip()
    {
        tipTimer += Time.Delta;
        if (tipTimer < TimeTipIntervalSeconds)
            return;
        tipTimer = 0;
        var left = CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_SendRankRwd);
        Get<Text>("TimeTip").Content = LangText.GetFormat("NextRewardCalTip1", DateTools.FormatToDay(left));
    }

    private void OnRankReceived(object?[]? args)
    {
        // A message without a reply of this type is ignored.
        if (args is [Response_Rank_Query reply, ..])
            ShowRanking(reply);
    }

    private void ShowRanking(Response_Rank_Query reply)
    {
        // Without a list the rows keep what they showed before.
        if (reply.data?.list is not { } entries)
        {
            Utils_Log.LogError("拉取榜单错误");
            return;
        }

        // Entries without ext are removed before the cut to eight, so they use up no place, and
        // the uid check below can rely on ext.
        var shown = entries.Where(static entry => entry?.ext is not null).Take(MaxRows).ToArray();
        // A place beyond the end of the list gets null, which puts its lamp out. Eight entries
        // fill three places and five rows.
        for (var i = 0; i < leaderItems.Length; i++)
            leaderItems[i].Show(shown.ElementAtOrDefault(i));
        Cells<RankItem>("RankContent", "RankItem").Show(shown.Skip(leaderItems.Length), (row, entry) =>
        {
            row.Init(entry);
            ShowLamps(row, entry.score);
        });
        Get("Nobody").SetActive(shown.Length == 0);
        // The rank in the reply counts only if the player's uid is among the shown entries.
        // Otherwise the row gets -1, which RankItem shows as a dash.
        var isListed = long.TryParse(ServerControl.GetUID(), out var own) && Array.Exists(shown, entry => entry.ext!.uid == own);
        ShowMyRow(BotRankHelper.GetMyConfig().NPCName, PlayDataManager.GetTotalPassLevelCount(), isListed ? reply.data.no : Unranked);
    }

    /// <summary>
    /// The list holds just the rank, so exactly one row is made, and the rank reaches it as its
    /// data.
    /// </summary>
    private void ShowMyRow(string name, int score, int rank) => Cells<RankItem>("MyItemPos", "RankItem").Show([rank], (row, place) =>
    {
        row.Init(name, score, place);
        ShowLamps(row, score);
        row.SetNameActive();
    });

    /// <summary>
    /// The score serves as an offset from the first level id: 12 gives 200,013. Without a band the
    /// row shows 0 of 0 lamps.
    /// </summary>
    private void ShowLamps(RankItem row, int score) => row.ShowLamps(band?.CountWonLevels(FirstLevelId + score) ?? 0, band?.LevelCount ?? 0);
}
