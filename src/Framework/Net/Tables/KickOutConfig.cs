using System.Globalization;

namespace CommonGameModule;

/// <summary>A message that the player sees when the server ends the session.</summary>
public sealed class KickOutConfig : BaseConfig
{
    /// <summary>The number of the reason that the server gives.</summary>
    public int Id;

    public int IsPop;

    public Lang LanguageId = new();

    public override object UniqueID => Id;

    /// <summary>Returns the text for a reason. If the table has no row for it, the text only has the reason's number.</summary>
    public static string GetText(int reason, Dictionary<object, KickOutConfig> rows)
        => rows.TryGetValue(reason, out var row) ? row.LanguageId.Value : "kickout, reason:" + reason.ToString(CultureInfo.InvariantCulture);
}
