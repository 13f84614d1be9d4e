namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the weekly reward for each section of the endless lane.</summary>
public sealed class EndlessRuleUI : BaseUI
{
    protected override void Awake()
    {
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        Cells<RankRwdItem>("ScrollView").Show(EndlessRankDictionary.GetParamList(), static (row, rank) => row.InitItem(rank));
    }
}
