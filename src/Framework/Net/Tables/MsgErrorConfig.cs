using System.Globalization;

namespace CommonGameModule;

/// <summary>A message that the player sees when the server refuses a request.</summary>
public sealed class MsgErrorConfig : BaseConfig
{
    /// <summary>The error code of the reply.</summary>
    public int Id;

    public int IsPop;

    public Lang LanguageId = new();

    public override object UniqueID => Id;

    /// <summary>Returns the text for an error code. If the table has no row for it, the text is the code itself.</summary>
    public static string GetText(int code, Dictionary<object, MsgErrorConfig> rows)
        => rows.TryGetValue(code, out var row) ? row.LanguageId.Value : code.ToString(CultureInfo.InvariantCulture);
}
