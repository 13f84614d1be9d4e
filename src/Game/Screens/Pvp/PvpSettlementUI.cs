using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows who has won a ranked match. Opened with one more argument than its base: how the opponent's score changes (int).</summary>
public sealed class PvpSettlementUI : MatchResultUI
{
    private protected override int Mode => RankedMode;

    private protected override (int Taken, int Most) DailyBoxCounts => (DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount), BoxesPerDay);

    // The box belongs to the rank that the player had before the match.
    private protected override int BoxItemId => RankRewards.GetWinBoxId(GetRankConfigByScore(PvpMatch.GetPvpRankScore() - MyScoreChange));

    protected override void Awake()
    {
        base.Awake();
        ShowRankAndScore(PvpMatch.MyPlayerData, MyScoreChange, "my");
        ShowRankAndScore(PvpMatch.EnemyPlayerData, GetArg<int>(2), "enemy");
        ShowNextRank(PvpMatch.MyPlayerData?.rankScore ?? 0);
    }

    private void ShowRankAndScore(PvpPlayerData? player, int change, string side)
    {
        var score = player?.rankScore ?? 0;
        this.ShowRank(score, $"Text_rank_{side}", $"Img_rank_{side}");
        Get<Text>($"Text_score_{side}").Content = $"{score + change} <color={(change >= 0 ? "#41ff45" : "#ff0000")}>{change:+0;−0;+0}</color>";
    }

    // Shows the way to the next rank. The name above is that of the rank before the match, so a new rank is named here.
    private void ShowNextRank(int before)
    {
        var score = before + MyScoreChange;
        if (GetRankConfigByScore(score) is not { ScoreSection: [var least, var next, ..] } rank)
            return;
        var following = PvpRankConfigDictionary.GetParam(rank.id + 1);
        Get("RankWay").SetActive(following is not null);
        if (following is null)
            return;
        Get<KitBar>("RankBar").Show((score - least) / (float)(next - least));
        var way = LangText.GetFormat("Pvp_ToRank", Utils_String.FormatWithSeparators(next - score), LangText.GetText(following.Name));
        Get<Text>("RankNote").Content = GetRankConfigByScore(before) == rank ? way : LangText.GetFormat("Pvp_NewRank", LangText.GetText(rank.Name), way);
    }
}
