using System.Globalization;

namespace Proj_pavik;

/// <summary>One thing done to a ship, such as "BA_AddBuff", and its arguments.</summary>
public sealed class BaseAction
{
    public string name = "";
    public string[] values = [];

    public BaseAction() { }

    public BaseAction(string name, params string[] values) => (this.name, this.values) = (name, values);

    /// <summary>The argument at that place; 0 when there are fewer.</summary>
    public int GetInt(int index) => index < values.Length ? int.Parse(values[index], CultureInfo.InvariantCulture) : 0;

    /// <inheritdoc cref="GetInt"/>
    public float GetFloat(int index) => index < values.Length ? float.Parse(values[index], CultureInfo.InvariantCulture) : 0;

    /// <summary>The argument at that place; empty when there are fewer.</summary>
    public string GetStr(int index) => index < values.Length ? values[index] : "";
}
