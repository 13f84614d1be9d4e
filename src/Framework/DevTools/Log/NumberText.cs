using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Keeps the text of a number, and builds it again only when the number has changed.</summary>
internal sealed class NumberText(string format)
{
    private double written = double.NaN;
    private string text = "";

    public string Write(double number)
    {
        if (number != written)
        {
            written = number;
            text = number.ToString(format, CultureInfo.InvariantCulture);
        }

        return text;
    }
}
