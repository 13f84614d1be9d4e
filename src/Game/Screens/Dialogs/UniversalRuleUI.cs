namespace Proj_pavik.UI.MainMenu;

/// <summary>Explains how something works, above all other windows. Opened with a list of paragraphs in the player's language.</summary>
public sealed class UniversalRuleUI : BaseUI
{
    public UniversalRuleUI() => UINode = EUINode.UITip;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("closeBtn").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<RuleParagraphsView>("Content").Show(GetArg<List<string>>() ?? []);
    }
}
