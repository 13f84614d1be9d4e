namespace Proj_pavik.UI.MainMenu;

/// <summary>A number that may change every frame; words are made only when it does.</summary>
internal sealed class NumberText(Text text, Func<int, string> write)
{
    private int? shown;

    /// <param name="format">Of .NET; "#" leaves 0 out.</param>
    public NumberText(Text text, string format = "0") : this(text, number => number.ToString(format)) { }

    public void Show(int number)
    {
        if (number == shown)
            return;
        shown = number;
        text.Content = write(number);
    }
}
