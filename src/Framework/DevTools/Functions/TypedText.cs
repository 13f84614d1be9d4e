using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Reads what a developer has typed for a function. What makes no sense fails, and the console logs why.</summary>
public static class TypedText
{
    private static readonly char[] Separators = [',', '，', ' '];

    public static int ReadNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>So many numbers, or several times as many, with commas or spaces between.</summary>
    public static int[] ReadNumbers(string text, int count)
    {
        var words = text.Split(Separators, StringSplitOptions.RemoveEmptyEntries);
        return words.Length > 0 && words.Length % count == 0
            ? Array.ConvertAll(words, ReadNumber)
            : throw new FormatException($"It takes {count} numbers.");
    }

    /// <summary>The number of a row that must be there.</summary>
    public static int ReadRow(string text, Predicate<int> exists) => Known(ReadNumber(text), exists);

    /// <summary>The same number, unless there is no such row.</summary>
    public static int Known(int id, Predicate<int> exists) => exists(id) ? id : throw new FerroxException($"There is no {id}.");
}
