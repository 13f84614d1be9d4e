using System.Globalization;

namespace Proj_pavik;

/// <summary>An effect of an item, with its values.</summary>
public sealed class ItemEffect
{
    public ItemEffectEnum key;
    public string[] values = [];

    /// <summary>Returns the value at this index as a number; 0 if there is none.</summary>
    public int GetInt(int index) => index < values.Length ? int.Parse(GetStr(index), CultureInfo.InvariantCulture) : 0;

    /// <summary>Returns the value at this index; an empty text if there is none.</summary>
    public string GetStr(int index) => values.ElementAtOrDefault(index) ?? "";
}
