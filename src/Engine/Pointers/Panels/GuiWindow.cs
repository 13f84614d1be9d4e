namespace Pavik.Engine;

/// <summary>A panel with its title above a column.</summary>
internal sealed class GuiWindow : GuiContainer
{
    private readonly GuiText title = new();

    public string Title { get; set; } = "";

    public override bool IsSolid => true;

    protected override Vector2 RoomBefore => Title.Length == 0 ? Style.Padding : Style.Padding with { Y = Style.Padding.Y * 2 + TitleHeight };

    private float TitleHeight => title.Measure(Title, Style.Text).Y;

    public override void Draw(GuiBrush brush)
    {
        base.Draw(brush);
        brush.AddText(title, this, Style.Padding, Clip);
    }

    public override uint PrepareGlyphs()
        => title.Prepare(Title, Style.Text, Style.TextColor, new Vector2(ContentSize.X, TitleHeight), Scale);

    public override void LoseGlyphs() => title.LoseGlyphs();
}
