using System.Globalization;

namespace Proj_pavik;

/// <summary>One of the effects that the player's answer to an event has, such as "add 5 fuel".</summary>
public sealed class EAction
{
    public EActionKey Key;
    public string[] values = [];

    public EAction() { }

    public EAction(EActionKey key, params string[] values) => (Key, this.values) = (key, values);

    /// <summary>Returns the value at this index as a number; 0 if there is none.</summary>
    public int GetInt(int index) => index < values.Length ? int.Parse(values[index], CultureInfo.InvariantCulture) : 0;

    /// <summary>Returns the value at this index; an empty text if there is none.</summary>
    public string GetStr(int index) => index < values.Length ? values[index] : "";
}
