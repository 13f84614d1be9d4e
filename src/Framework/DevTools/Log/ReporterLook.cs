/*
 * Derives the log window's styles and skins from one size and a set of pictures. The constructor
 * computes them all once, so a later change of the window's size does not reach an existing look.
 * ReporterPage creates one look and hands it to each part it draws, which keeps fonts, paddings
 * and row heights in step.
 */
namespace CommonGameModule.Debugger;

/// <summary>The look of the log window. Everything in it scales with <see cref="ReporterWindow.size"/>.</summary>
internal sealed class ReporterLook
{
    private readonly Images images;
    private readonly TextFormat textFormat;
    private readonly Vector2 padding;

    public ReporterLook(Images images, Vector2 size)
    {
        this.images = images;
        LayoutUnit = size;
        // Sizes are cut to whole numbers: a unit of 21.5 gives a font size of 10 and a padding of
        // 4. This font size also sets LetterWidth, here 6, and with it the width of the list's
        // columns.
        textFormat = new TextFormat { FontSize = (int)(size.Y * 0.5f), IsRichText = true };
        padding = new Vector2((int)(size.X * 0.2f), (int)(size.Y * 0.2f));
        ButtonStyle = CreatePictureStyle(images.barImage, images.button_activeImage) with
        {
            TextFormat = textFormat with { Alignment = Alignment.MiddleCenter }, Padding = padding, Margin = 1, ClipsContent = true,
        };
        // A row picture that is null leaves the background transparent. The list also uses this
        // style behind all its rows.
        EvenRowStyle = CreatePictureStyle(images.even_logImage);
        OddRowStyle = CreatePictureStyle(images.odd_logImage);
        SelectedRowStyle = CreatePictureStyle(images.selectedImage);
        // The caption, icon and multi-line styles below are copies of this one, so it must be
        // assigned before them.
        SingleLineStyle = new GuiStyle { TextFormat = textFormat with { Alignment = Alignment.MiddleLeft }, ClipsContent = true };
        ButtonCaptionStyle = SingleLineStyle with { TextFormat = textFormat with { Alignment = Alignment.MiddleCenter, FontSize = (int)(size.Y * 0.45f) } };
        IconStyle = SingleLineStyle with { Padding = padding / 2 };
        MultiLineStyle = SingleLineStyle with { TextFormat = textFormat with { Wraps = true }, Padding = padding };
        SkinWithoutScrollBars = GuiSkin.Default with { VerticalScrollBarWidth = 0, HorizontalScrollBarHeight = 0 };
        // LogListView takes this bar width off its rows when the lines do not fit, so both follow
        // the same value.
        Skin = GuiSkin.Default with { VerticalScrollBarWidth = size.X * 2, HorizontalScrollBarHeight = size.X * 2 };
    }

    public Vector2 LayoutUnit { get; }

    /// <summary>The approximate width of a digit.</summary>
    public float LetterWidth => textFormat.FontSize * 0.6f;

    public GuiStyle ButtonStyle { get; }

    public GuiStyle EvenRowStyle { get; }

    public GuiStyle OddRowStyle { get; }

    public GuiStyle SelectedRowStyle { get; }

    public GuiStyle IconStyle { get; }

    public GuiStyle SingleLineStyle { get; }

    /// <summary>The style for texts on buttons.</summary>
    public GuiStyle ButtonCaptionStyle { get; }

    /// <summary>The style for texts of many lines.</summary>
    public GuiStyle MultiLineStyle { get; }

    public GuiSkin Skin { get; }

    /// <summary>A skin without scroll bars.</summary>
    public GuiSkin SkinWithoutScrollBars { get; }

    /// <summary>
    /// Levels other than Info and Warning get the error icon, the same grouping as in
    /// ReporterSettings.GetLevelSwitch, so a row's icon matches the switch that hides it.
    /// </summary>
    public GuiContent GetLevelIcon(LogLevel type) => type switch
    {
        LogLevel.Info => new("", images.logImage),
        LogLevel.Warning => new("", images.warningImage),
        _ => new("", images.errorImage),
    };

    // The background colour tints the picture; white leaves the picture's colours as they are.
    private static GuiStyle CreatePictureStyle(Sprite? picture, Sprite? pressed = null)
        => new() { BackgroundSprite = picture, PressedBackgroundSprite = pressed, BackgroundColor = picture is null ? Color.Transparent : Color.White };
}
