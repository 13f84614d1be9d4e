using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Writes a number only when it has changed.</summary>
internal sealed class NumberText(string format)
{
    private double written = double.NaN;
    private string text = "";

    public string Write(double number)
    {
        if (number != written)
            (written, text) = (number, number.ToString(format, CultureInfo.InvariantCulture));
        return text;
    }
}
