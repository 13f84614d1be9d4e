namespace Ferrox;

/// <summary>Marks a data manager with the game to which it belongs, so that it is created when that game starts.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ModelRegister(string gameName, bool autoSyn = true) : Attribute
{
    public string GameName => gameName;

    /// <summary>Whether the data is automatically synchronised with the server.</summary>
    public bool AutoSyn => autoSyn;
}
