namespace CommonGameModule.Debugger;

/// <summary>The colours and letters of the developers' console.</summary>
[TemplateRecord]
internal sealed class DebuggerSkin
{
    public Color Panel = new(0.03f, 0.05f, 0.1f, 0.92f);
    public Color Well = new(0.08f, 0.11f, 0.18f);
    public Color Control = new(0.17f, 0.22f, 0.33f);
    public Color Chosen = new(0.13f, 0.45f, 0.7f);
    public Color Words = Color.White;
    public int FontSize = 24;

    public GuiSkin Make()
    {
        var words = new TextFormat { FontSize = FontSize, Alignment = Alignment.MiddleLeft, IsRich = true };
        var label = new GuiStyle { Text = words with { Wraps = true }, TextColor = Words, Padding = new(4) };
        var button = label with { Text = words with { Alignment = Alignment.MiddleCenter }, Background = Control, PressedBackground = Chosen, Padding = new(10, 6), Margin = 2 };
        return new GuiSkin
        {
            Label = label,
            Box = label with { Background = Well, Padding = new(10), Margin = 4 },
            Window = label with { Text = words with { Alignment = Alignment.UpperCenter }, Background = Panel, Padding = new(6) },
            Button = button,
            Toggle = button,
            TextField = label with { Text = words, Background = Well, Padding = new(10, 8), Margin = 4 },
            Groove = label with { Background = Well },
            Thumb = button with { Margin = 0 },
        };
    }
}
