namespace CommonGameModule.Debugger;

/// <summary>The colours and the font size of the developers' console, which are set in the scene.</summary>
[TemplateRecord]
internal sealed class DebuggerSkin
{
    public Color Panel = GuiSkin.Usual.Window.Background;
    public Color Control = GuiSkin.Usual.Button.Background;
    public Color Chosen = GuiSkin.Usual.Button.PressedBackground;
    public int FontSize = TextFormat.UsualFontSize;

    public GuiSkin Make()
    {
        var usual = GuiSkin.Usual;
        var button = Sized(usual.Button) with { Background = Control, PressedBackground = Chosen };
        return usual with
        {
            Window = usual.Window with { Background = Panel },
            Label = Sized(usual.Label),
            Box = Sized(usual.Box),
            TextField = Sized(usual.TextField),
            Button = button,
            Toggle = button,
        };
    }

    /// <summary>The look of the console's icon. The icon is small, so its title has small letters, and its number is as large as it can be.</summary>
    public GuiSkin MakeForIcon()
    {
        var skin = Make();
        return skin with
        {
            Window = skin.Window with { Text = skin.Window.Text with { FontSize = 12 }, Padding = new(6, 3) },
            Label = skin.Label with { Text = skin.Label.Text with { FontSize = 13, Alignment = Alignment.MiddleCenter } },
            Button = skin.Button with { Text = skin.Button.Text with { Wraps = true, SmallestFitted = 8, LargestFitted = 60 }, Padding = new(2, 0) },
        };
    }

    private GuiStyle Sized(GuiStyle style) => style with { Text = style.Text with { FontSize = FontSize } };
}
