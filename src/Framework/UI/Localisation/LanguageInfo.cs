namespace Ferrox;

/// <summary>Converts between the game's languages, their language tags, such as zh-Hans, and the numbers that the platform uses for them.</summary>
internal static class LanguageInfo
{
    private const int UnknownCode = -1;

    // In the order of ELangType.
    private static readonly (string Tag, int[] Codes)[] Languages =
    [
        ("zh-Hans", [1]), ("zh-Hant", [2]), ("en", [0]), ("ja", [11]), ("ko", [10]),
        ("ru", [9]), ("es", [6, 7]), ("fr", [3]), ("pt", [13]), ("de", [5]),
        ("ar", [14]), ("it", [4]), ("ms", [25]), ("vi", [23]), ("id", [22]),
        ("th", [26]), ("pl", [16]), ("tr", [17]), ("sv", [27]), ("ro", [19]),
        ("nl", [8]), ("nb", [15]), ("fi", [28]), ("hu", [12]), ("cs", [29]),
    ];

    /// <summary>The language with this number; null if the game does not know it.</summary>
    public static ELangType? FindLanguage(int localeCode)
    {
        var index = Array.FindIndex(Languages, language => language.Codes.Contains(localeCode));
        return index < 0 ? null : (ELangType)index;
    }

    public static string GetLanguageTag(ELangType language) => Languages[(int)language].Tag;

    /// <param name="culture">A language with its country or script, such as zh-CN.</param>
    public static int GetPlatformLanguageCode(string culture)
    {
        var parts = culture.Split('-', '_');
        var tag = parts[0] switch
        {
            "zh" => parts.Any(static part => part is "Hant" or "TW" or "HK" or "MO") ? "zh-Hant" : "zh-Hans",
            "no" => "nb",
            var other => other,
        };
        var index = Array.FindIndex(Languages, language => language.Tag == tag);
        return index < 0 ? UnknownCode : Languages[index].Codes[0];
    }

    /// <summary>The country in the name of a culture, such as CN; empty if there is none.</summary>
    public static string GetCountryCode(string culture) => culture.Split('-', '_').Skip(1).LastOrDefault(static part => part.Length == 2) ?? "";
}
