namespace CommonGameModule.User;

/// <summary>The client side of one module, which is a part of the player's data on the server.</summary>
public abstract class ModuleBase
{
    /// <summary>The name of the module, one of <see cref="ModuleNameType"/>.</summary>
    public abstract string ModelName { get; }

    public abstract void RegisterListeners();

    public abstract void RemoveListeners();
}
