namespace Proj_pavik.UI.MainMenu;

/// <summary>What each stretch of the endless lane brings at the end of a week.</summary>
public sealed class EndlessRuleUI : BaseUI
{
    protected override void Awake()
    {
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        Cells<RankRwdItem>("ScrollView").Show(EndlessRankDictionary.GetParamList(), static (row, band) => row.InitItem(band));
    }
}
