namespace Pavik.Engine;

/// <summary>What the preferences file holds.</summary>
internal sealed class PreferenceValues
{
    public Dictionary<string, double> Numbers = [];
    public Dictionary<string, string> Texts = [];
}
