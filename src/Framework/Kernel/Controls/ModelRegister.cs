namespace Ferrox;

/// <summary>Marks a data manager with the game it belongs to, so that it is made with that game.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ModelRegister(string gameName, bool autoSyn = true) : Attribute
{
    public string GameName => gameName;

    /// <summary>Whether it takes part in the automatic exchange with the server.</summary>
    public bool AutoSyn => autoSyn;
}
