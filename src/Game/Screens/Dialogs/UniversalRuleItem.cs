namespace Proj_pavik.UI.MainMenu;

/// <summary>A paragraph of <see cref="UniversalRuleUI"/>.</summary>
public sealed class UniversalRuleItem : BaseItem
{
    private const float LeastHeight = 88;

    /// <summary>What its words take.</summary>
    public float BestHeight { get; private set; }

    public void SetData(string words)
    {
        var text = Get<Text>("Txt_Rule");
        text.Content = words;
        BestHeight = Math.Max(text.PreferredHeight, LeastHeight);
    }
}
