/*
 * Runs the lobby for ranked matches. Awake wires the buttons, settles the season, fills the row of
 * boxes, shows a rise in rank if one is marked, and then starts a coroutine that refreshes two
 * countdowns every second. CheckSeason stores the end of the season in seasonEndTime, which
 * TickTimers reads, so it has to run before the coroutine starts.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window in which ranked matches begin. It also gives the player the rewards of a season that has ended.</summary>
public sealed class PvpMainUI : MatchLobbyUI
{

    private Cells<PvpRankBoxItem> boxCells = null!;
    private long seasonEndTime;

    private protected override MatchKind Kind => MatchKind.Ranked;

    private protected override int SupportItemType => 0;

    private static PvpRankConfig? Rank => PvpMatchControl.GetRankConfigByScore(PvpMatch.GetPvpRankScore());

    /// <summary>
    /// Marks the boxes from the left: with two obtained today, places 0 and 1 get the mark and the
    /// rest stay open. Without a rank the icon is empty, which hides the mark of the rank.
    /// </summary>
    public void RefreshSupplyBoxReward()
    {
        var obtained = DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount);
        boxCells.Show(
            Enumerable.Range(0, PvpMatchControl.BoxesPerDay),
            (cell, place) => cell.SetData(RankRewards.GetWinBoxId(Rank), place < obtained, Rank?.IconDuanWei ?? ""));
    }

    protected override void InitializeComponent()
    {
        base.InitializeComponent();
        boxCells = Cells<PvpRankBoxItem>("Content_Box");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_boxReward").AddClick(static () => UIModule.Show<PvpRankRewardUI>());
        Get<Button>("StarPower").AddClick(() => SetRankUpVisible(false));
        CheckSeason();
        RefreshSupplyBoxReward();
        ShowRankRise();
        Run(TickTimers());
    }

    private protected override void StartSearch() => PvpMatch.MatchApplyReq();

    /// <summary>
    /// Takes the server time once, so that the reward and the next end are judged by the same
    /// moment.
    /// </summary>
    private void CheckSeason()
    {
        var now = ServerControl.GetServerTime();
        PvpSeason.GrantSeasonRewardIfDue(now);
        seasonEndTime = PvpSeason.CalcSeasonEnd(now);
        ShowRank();
    }

    private void ShowRank()
    {
        var score = Math.Max(0, PvpMatch.GetPvpRankScore());
        Get("RankIcon").SetActive(Rank is not null);
        if (Rank is not { } rank)
            return;
        Get<Image>("RankIcon").SetSpriteAuto(rank.Icon);
        Get<Text>("RankName").Content = $"{LangText.GetText(rank.Name)} · {Utils_String.FormatWithSeparators(score)}";
    }

    /// <summary>
    /// The mark is cleared only after the rise has been shown, so it shows once. The earlier rank
    /// is looked up as id - 1, which relies on ranks having consecutive ids.
    /// </summary>
    private void ShowRankRise()
    {
        if (!PvpMatch.RiseRankMark || Rank is not { } rank || PvpRankConfigDictionary.GetParam(rank.id - 1) is not { } previous)
            return;
        Get<Image>("Img_rank").SetSpriteAuto(rank.Icon);
        Get<Text>("Txt_Upgrade").Content = LangText.GetText(previous.Name);
        Get<Text>("Txt_UpgradeNext").Content = LangText.GetText(rank.Name);
        SetRankUpVisible(true);
        PvpMatch.RiseRankMark = false;
    }

    // Hides the counters while the new rank is shown, because they would cover it.
    private void SetRankUpVisible(bool isShown)
    {
        Get("StarPower").SetActive(isShown);
        UpdateSpecialUIState([isShown ? UIShowState.HideAll : UIShowState.ShowAll, UIShowState.HideAll]);
        SpecialUIManager.Instance.AddIn(this);
    }

    private IEnumerator TickTimers()
    {
        while (true)
        {
            Get<Text>("Text_reset2").Content = DateTools.FormatToDay(CountdownControl.I.GetCountdownTime(MyGlobalEventType.PvpDailyUpdateTime));
            var left = seasonEndTime - ServerControl.GetServerTime();
            // In the second in which the season ends the old text stays; the next pass shows the
            // time left until the new end.
            if (left <= 0)
                CheckSeason();
            else
                Get<Text>("Text_seasonTime2").Content = DateTools.FormatToDay(left);
            yield return Wait.RealSeconds(1);
        }
    }
}
