namespace Proj_pavik;

/// <summary>An entry of a saved <see cref="DataRegister"/>.</summary>
public sealed class stringIntKV(string key, int value)
{
    public string n = key;
    public int v = value;
}
