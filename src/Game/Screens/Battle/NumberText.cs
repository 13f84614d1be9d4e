namespace Proj_pavik.UI.MainMenu;

/// <summary>A number that may change every frame; words are made only when it does.</summary>
/// <param name="format">Of .NET; "#" leaves 0 out.</param>
internal sealed class NumberText(Text text, string format = "0")
{
    private int? shown;

    public void Show(int number)
    {
        if (number == shown)
            return;
        shown = number;
        text.Content = number.ToString(format);
    }
}
