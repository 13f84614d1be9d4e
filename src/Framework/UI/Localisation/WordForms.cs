using System.Globalization;

namespace Ferrox;

/// <summary>Fills the places of a text; one such as {0:hunt|hunts} becomes the word for one or for many.</summary>
internal sealed class WordForms : IFormatProvider, ICustomFormatter
{
    public static readonly WordForms Instance = new();

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : CultureInfo.CurrentCulture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format?.Split('|') is [var one, var many])
            return $"{arg}" == "1" ? one : many;
        return arg is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : $"{arg}";
    }
}
