namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows a number that may change every frame. It makes a new text only when the number has really changed.</summary>
internal sealed class NumberText(Text text, Func<int, string> write)
{
    private int? displayedNumber;

    /// <param name="format">A .NET format for numbers; with "#", nothing is shown for 0.</param>
    public NumberText(Text text, string format = "0") : this(text, number => number.ToString(format)) { }

    public void Show(int number)
    {
        if (number == displayedNumber)
            return;
        displayedNumber = number;
        text.Content = write(number);
    }
}
