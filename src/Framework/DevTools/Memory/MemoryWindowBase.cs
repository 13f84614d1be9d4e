namespace CommonGameModule.Debugger;

/// <summary>A window that lists what is in memory at the moment when its button is pressed.</summary>
public abstract class MemoryWindowBase(string title, string sampleText, string requestText) : ScrollableDebuggerWindowBase
{
    private string summary = "";

    /// <summary>Reads what is loaded at the moment, and returns a sentence that sums it up.</summary>
    protected abstract string TakeSample();

    protected abstract void DrawMemorySample();

    protected sealed override void DrawWindowContent()
    {
        Gui.Label(title);
        using (Gui.BeginColumn(Gui.Skin.Box))
        {
            if (Gui.Button(sampleText, size: SmallButtonSize))
                summary = TakeSample();
            Gui.Label(summary.Length == 0 ? requestText : summary);
            if (summary.Length > 0)
                DrawMemorySample();
        }
    }

    protected static string CurrentTimeText => Time.LocalNow.ToString("yyyy-MM-dd HH:mm:ss");

    /// <summary>Draws a row with the first text at the left, and the others in columns at the right.</summary>
    protected static void DrawRow(string name, string middle, float middleWidth, string last, float lastWidth)
    {
        using (Gui.BeginRow())
        {
            Gui.Label(name, ItemStyle);
            Gui.FlexibleSpace();
            Gui.Label(middle, ItemStyle, new GuiSize(middleWidth));
            Gui.Label(last, ItemStyle, new GuiSize(lastWidth));
        }
    }
}
