namespace Proj_pavik.UI.MainMenu;

/// <summary>Better contents of a box, and what the player must do to find them in boxes.</summary>
public sealed class EqBoxRuleItem : BaseItem
{
    public void SetData(SupplyInfoEx pool)
    {
        Get<Text>("Text_des1").Content = LangText.GetText(pool.SupplyDesc);
        Get<Text>("Text_des2").Content = LangText.GetFormat("EqBoxRuleDes", pool.TimeLimit, PlayDataManager.FormatMissionNumber(pool.MissionLimit));
    }
}
