using System.Globalization;

namespace Proj_pavik;

/// <summary>What an item does.</summary>
public sealed class ItemEffect
{
    public ItemEffectEnum key;
    public string[] values = [];

    /// <summary>0 where there is no value.</summary>
    public int GetInt(int index) => index < values.Length ? int.Parse(GetStr(index), CultureInfo.InvariantCulture) : 0;

    /// <summary>Empty where there is no value.</summary>
    public string GetStr(int index) => values.ElementAtOrDefault(index) ?? "";
}
