namespace CommonGameModule.User;

/// <summary>One of the player's modules that the server keeps.</summary>
public abstract class ModuleBase
{
    /// <summary>One of <see cref="ModuleNameType"/>.</summary>
    public abstract string ModelName { get; }

    public abstract void RegisterListeners();

    public abstract void RemoveListeners();
}
