using System.Globalization;

namespace Proj_pavik;

/// <summary>One battle action from a table row: a name such as "BA_AddBuff", and its arguments.</summary>
public sealed class BaseAction
{
    public string name = "";
    public string[] values = [];

    public BaseAction() { }

    public BaseAction(string name, params string[] values) => (this.name, this.values) = (name, values);

    /// <summary>Returns the argument at the index, or 0 if the action has fewer arguments.</summary>
    public int GetInt(int index) => index < values.Length ? int.Parse(values[index], CultureInfo.InvariantCulture) : 0;

    /// <inheritdoc cref="GetInt"/>
    public float GetFloat(int index) => index < values.Length ? float.Parse(values[index], NumberStyles.Float, CultureInfo.InvariantCulture) : 0;

    /// <summary>Returns the argument at the index, or an empty text if the action has fewer arguments.</summary>
    public string GetStr(int index) => index < values.Length ? values[index] : "";
}
