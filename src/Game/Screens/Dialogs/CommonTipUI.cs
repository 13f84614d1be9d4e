namespace Proj_pavik.UI.MainMenu;

/// <summary>Explains how something works. Opened with the text, one argument for each paragraph.</summary>
public sealed class CommonTipUI : BaseUI
{
    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<RuleParagraphsView>("RuleContent").Show(GetParagraphs());
    }

    private IEnumerable<string> GetParagraphs()
    {
        for (var i = 0; GetArg<string>(i) is { } words; i++)
            yield return words;
    }
}
