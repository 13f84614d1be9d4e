using System.Globalization;

namespace Proj_pavik;

/// <summary>One thing that an answer to an event does.</summary>
public sealed class EAction
{
    public EActionKey Key;
    public string[] values = [];

    public EAction() { }

    public EAction(EActionKey key, params string[] values) => (Key, this.values) = (key, values);

    /// <summary>0 where there is no value.</summary>
    public int GetInt(int index) => index < values.Length ? int.Parse(values[index], CultureInfo.InvariantCulture) : 0;

    /// <summary>Empty where there is no value.</summary>
    public string GetStr(int index) => index < values.Length ? values[index] : "";
}
