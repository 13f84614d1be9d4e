namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells how something works. Opened with a list of paragraphs in the player's language.</summary>
public sealed class UniversalRuleUI : BaseUI
{
    public UniversalRuleUI() => UINode = EUINode.UITip;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("closeBtn").AddClick(CloseSelf);
        var paragraphs = Cells<UniversalRuleItem>("Content", nameof(UniversalRuleItem));
        paragraphs.Show(GetArg<List<string>>() ?? [], static (cell, text) => cell.SetData(text));
        if (paragraphs.Count == 0)
            return;
        var height = paragraphs.Max(static cell => cell.BestHeight);
        foreach (var cell in paragraphs)
            cell.rectTransform.Height = height;
        // Its template has no room for them.
        Get("img_bg").RectTransform.Height += paragraphs.Count * (height + Get<VerticalLayoutGroup>("Content").Spacing);
    }
}
