/*
 * Runs the lobby for survival matches, adding to its base the buttons for rules, interferences and
 * rewards, and a text with the number of boxes left today. That text is a snapshot of the daily
 * data, so Awake and OnWakeup both refresh it.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window in which survival matches begin.</summary>
public sealed class SurPvpMainUI : MatchLobbyUI
{
    private const int BoxRuleId = 11000;
    /// <summary>
    /// The texts have the keys SurTips1 to SurTips5, so a higher count needs further keys.
    /// </summary>
    private const int RuleTextCount = 5;

    private protected override MatchKind Kind => MatchKind.Survival;

    private protected override int SupportItemType => 1;

    /// <summary>Returns the rules of survival matches, each as a text.</summary>
    public static string[] GetRuleTexts() => [.. Enumerable.Range(1, RuleTextCount).Select(static tip => LangText.GetText($"SurTips{tip}"))];

    public void SetSupplyBoxReward()
    {
        var left = Constants.DailySurPvpBoxTime - DailyDataControl.I.GetData(StrConst.SurPvpDailyRewardCount);
        // Never shows less than 0, even if the count of rewards exceeds the daily limit.
        Get<Text>("Txt_Left").Content = LangText.GetFormat("PvPBoxTimes", Math.Max(0, left));
    }

    public override void OnWakeup()
    {
        base.OnWakeup();
        SetSupplyBoxReward();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Rule").AddClick(static () => UIModule.Show<CommonTipUI>([.. GetRuleTexts()]));
        Get<Button>("Btn_Rank").AddClick(static () => UIModule.Show<SurPvpItemUI>());
        Get<Button>("Btn_boxReward").AddClick(static () => UIModule.Show<SurPvpRewardUI>());
        Get<Button>("Img_Di").AddClick(static () => UIModule.Show<RuleUI>(BoxRuleId));
        SetSupplyBoxReward();
    }

    private protected override void StartSearch() => PvpMatch.SurMatchApplyReq();
}
