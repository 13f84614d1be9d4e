using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Keeps the text of a number, and builds it again only when the number has changed.</summary>
internal sealed class CachedNumberText(string format)
{
    private double cachedNumber = double.NaN;
    private string text = "";

    public string GetText(double number)
    {
        if (number != cachedNumber)
        {
            cachedNumber = number;
            text = number.ToString(format, CultureInfo.InvariantCulture);
        }

        return text;
    }
}
