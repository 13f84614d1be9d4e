namespace CommonGameModule.Debugger;

/// <summary>The colours and the font size of the developers' console, which are set in the scene.</summary>
[TemplateRecord]
internal sealed class DebuggerSkin
{
    public Color Panel = GuiSkin.Usual.Window.Background;
    public Color Control = GuiSkin.Usual.Button.Background;
    public Color Chosen = GuiSkin.Usual.Button.PressedBackground;
    public int FontSize = TextFormat.DefaultFontSize;

    public GuiSkin CreateSkin()
    {
        var usual = GuiSkin.Usual;
        var button = WithFontSize(usual.Button) with { Background = Control, PressedBackground = Chosen };
        return usual with
        {
            Window = usual.Window with { Background = Panel },
            Label = WithFontSize(usual.Label),
            Box = WithFontSize(usual.Box),
            TextField = WithFontSize(usual.TextField),
            Button = button,
            Toggle = button,
        };
    }

    /// <summary>The look of the console's icon. The icon is small, so its title has small letters, and its number is as large as it can be.</summary>
    public GuiSkin CreateIconSkin()
    {
        var skin = CreateSkin();
        return skin with
        {
            Window = skin.Window with { Text = skin.Window.Text with { FontSize = 12 }, Padding = new(6, 3) },
            Label = skin.Label with { Text = skin.Label.Text with { FontSize = 13, Alignment = Alignment.MiddleCenter } },
            Button = skin.Button with { Text = skin.Button.Text with { Wraps = true, MinFittedSize = 8, MaxFittedSize = 60 }, Padding = new(2, 0) },
        };
    }

    private GuiStyle WithFontSize(GuiStyle style) => style with { Text = style.Text with { FontSize = FontSize } };
}
