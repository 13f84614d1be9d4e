using System.Globalization;

namespace CommonGameModule;

/// <summary>What the player reads when the server ends the session.</summary>
public sealed class KickOutConfig : BaseConfig
{
    /// <summary>The reason that the server gives.</summary>
    public int Id;

    public int IsPop;

    public Lang LanguageId = new();

    public override object UniqueID => Id;

    /// <summary>The bare reason if it has no row.</summary>
    public static string TextOf(int reason, Dictionary<object, KickOutConfig> rows)
        => rows.TryGetValue(reason, out var row) ? row.LanguageId.Value : "kickout, reason:" + reason.ToString(CultureInfo.InvariantCulture);
}
