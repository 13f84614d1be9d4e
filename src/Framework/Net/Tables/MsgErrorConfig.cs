using System.Globalization;

namespace CommonGameModule;

/// <summary>What the player reads when the server refuses a request.</summary>
public sealed class MsgErrorConfig : BaseConfig
{
    /// <summary>The error code of the reply.</summary>
    public int Id;

    public int IsPop;

    public Lang LanguageId = new();

    public override object UniqueID => Id;

    /// <summary>The bare code if it has no row.</summary>
    public static string TextOf(int code, Dictionary<object, MsgErrorConfig> rows)
        => rows.TryGetValue(code, out var row) ? row.LanguageId.Value : code.ToString(CultureInfo.InvariantCulture);
}
