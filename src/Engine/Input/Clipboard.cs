namespace Pavik.Engine;

/// <summary>The text that was copied last, here or in another program.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => Runtime.Current.Options.Clipboard.Text;
        set => Runtime.Current.Options.Clipboard.Text = value;
    }
}
