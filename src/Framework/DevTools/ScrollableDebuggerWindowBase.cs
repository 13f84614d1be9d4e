/*
 * Holds the scroll position of a console window and draws the derived class's content inside the
 * scroll view. OnDraw cannot be overridden, so derived windows put their controls into
 * DrawWindowContent and override just those other stages they need, which do nothing here. The
 * static helpers give them rows and byte sizes of the same look.
 */
using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>A window of the developers' console whose content scrolls.</summary>
public abstract class ScrollableDebuggerWindowBase : IDebuggerWindow
{
    /// <summary>The space between a title and its value, for titles that fill their column.</summary>
    protected const float TitleSpacing = 8;

    protected static readonly GuiSize SmallButtonSize = new(Height: 30);

    private const float TitleWidth = 260;

    /// <summary>
    /// Index 0 stands for 1024 to the power of one, hence the added 1 and 2 in the shifts of
    /// GetByteLengthString.
    /// </summary>
    private static readonly string[] ByteUnits = ["KB", "MB", "GB", "TB", "PB", "EB"];

    /// <summary>The style for the title and the value in a row of information.</summary>
    protected static readonly GuiStyle ItemStyle = new()
    {
        TextFormat = new TextFormat { FontSize = 15, Alignment = Alignment.MiddleLeft, IsRichText = true },
        ClipsContent = true,
    };

    private Vector2 scrollPosition;

    public virtual void Initialize(object[] args) { }

    public virtual void Shutdown() { }

    public virtual void OnEnter() { }

    public virtual void OnLeave() { }

    public virtual void OnUpdate(float elapsed, float realElapsed) { }

    public void OnDraw()
    {
        using (Gui.BeginScrollView(ref scrollPosition))
            DrawWindowContent();
    }

    protected abstract void DrawWindowContent();

    protected static void DrawItem(string title, string value)
    {
        using (Gui.BeginRow())
        {
            Gui.Label(title, ItemStyle, new GuiSize(TitleWidth));
            Gui.Space(TitleSpacing);
            Gui.Label(value, ItemStyle);
        }
    }

    protected static string GetByteLengthString(long bytes)
    {
        if (bytes < 1024)
            return string.Create(CultureInfo.InvariantCulture, $"{bytes} Bytes");
        var unit = 0;
        // Goes up while the next unit is reached: 1536 stays at KB and gives "1.50 KB", while
        // 1048576 moves to MB and gives "1.00 MB". The bound on unit also keeps the shift at 60 or
        // less, within a long.
        while (unit < ByteUnits.Length - 1 && bytes >= 1L << 10 * (unit + 2))
            unit++;
        var count = (float)bytes / (1L << 10 * (unit + 1));
        return string.Create(CultureInfo.InvariantCulture, $"{count:F2} {ByteUnits[unit]}");
    }
}
