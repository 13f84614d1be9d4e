using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Reads the text that a developer has typed for a function of the console. If it makes no sense, this throws, and the console logs why.</summary>
public static class ConsoleInputParser
{
    private static readonly char[] Separators = [',', '，', ' '];

    public static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Reads the given count of numbers, or a multiple of it, with commas or spaces between them.</summary>
    public static int[] ParseNumbers(string text, int count)
    {
        var words = text.Split(Separators, StringSplitOptions.RemoveEmptyEntries);
        return words.Length > 0 && words.Length % count == 0
            ? Array.ConvertAll(words, ParseNumber)
            : throw new FormatException($"This function needs {count} numbers.");
    }

    /// <summary>Reads the number of a row, and throws if there is no such row.</summary>
    public static int ParseExistingId(string text, Predicate<int> exists) => RequireExistingId(ParseNumber(text), exists);

    /// <summary>Returns the given id, or throws an exception if there is no row with this id.</summary>
    public static int RequireExistingId(int id, Predicate<int> exists) => exists(id) ? id : throw new FerroxException($"There is no {id}.");
}
