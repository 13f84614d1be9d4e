using System.Globalization;

namespace Ferrox;

/// <summary>Fills the placeholders of a text. A placeholder such as {0:hunt|hunts} becomes the singular or the plural.</summary>
internal sealed class PluralFormatter : IFormatProvider, ICustomFormatter
{
    public static readonly PluralFormatter Instance = new();

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : CultureInfo.CurrentCulture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format?.Split('|') is [var one, var many])
            return $"{arg}" == "1" ? one : many;
        return arg is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : $"{arg}";
    }
}
