/*
 * Supplies the result window of the base class with the mode, box counts and box item of survival
 * matches, and adds the week's progress once the base class has run its Awake.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows who has won a survival match, and how many wins the next reward of the week still needs.</summary>
public sealed class SurPvpSettleUI : MatchResultUI
{
    private const int WinRewardType = 1;

    private protected override int Mode => PvpMatchControl.SurvivalMode;

    private protected override (int Taken, int Most) DailyBoxCounts
        => (DailyDataControl.I.GetData(StrConst.SurPvpDailyRewardCount), ConfigMgr.Instance.constSettingConfig.DailySurPvpBoxTime);

    private protected override int BoxItemId
        => Utils_Mathf.StrToInt(PvpMatchControl.SurGetRankConfigByScore(PvpMatch.SurGetPvpRankScore())?.SupplyBox.Split(';')[0]);

    protected override void Awake()
    {
        base.Awake();
        var wins = PvpMatch.GetSurPvpWinTime();
        // If no reward needs more wins, the wins stand in for the need, so the bar is full. With 4
        // wins and a next need of 5, the bar shows 0.8 and the note says 1.
        var next = SurPvpRewardConfigDictionary.GetParamList().Find(row => row.type == WinRewardType && row.NeedTimes > wins)?.NeedTimes ?? wins;
        Get<Text>("Txt_WinTime").Content = LangText.GetFormat("SurReward2", wins);
        Get<KitBar>("WeekBar").Show(next == 0 ? 0 : wins / (float)next);
        Get<Text>("WeekNote").Content = next > wins ? LangText.GetFormat("SurNextReward", next - wins) : LangText.GetText("SurAllRewards");
    }
}
