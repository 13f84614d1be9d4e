namespace CommonGameModule.Debugger;

/// <summary>The colours and the font size of the developers' console, which are set in the scene.</summary>
[TemplateRecord]
internal sealed class DebuggerSkin
{
    public Color PanelColor = GuiSkin.Default.Window.BackgroundColor;
    public Color ControlColor = GuiSkin.Default.Button.BackgroundColor;
    public Color ChosenColor = GuiSkin.Default.Button.PressedBackgroundColor;
    public int FontSize = TextFormat.DefaultFontSize;

    public GuiSkin CreateSkin()
    {
        var usual = GuiSkin.Default;
        var button = WithFontSize(usual.Button) with { BackgroundColor = ControlColor, PressedBackgroundColor = ChosenColor };
        return usual with
        {
            Window = usual.Window with { BackgroundColor = PanelColor },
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
            Window = skin.Window with { TextFormat = skin.Window.TextFormat with { FontSize = 12 }, Padding = new(6, 3) },
            Label = skin.Label with { TextFormat = skin.Label.TextFormat with { FontSize = 13, Alignment = Alignment.MiddleCenter } },
            Button = skin.Button with
            {
                TextFormat = skin.Button.TextFormat with { Wraps = true, MinFittedFontSize = 8, MaxFittedFontSize = 60 },
                Padding = new(2, 0),
            },
        };
    }

    private GuiStyle WithFontSize(GuiStyle style) => style with { TextFormat = style.TextFormat with { FontSize = FontSize } };
}
