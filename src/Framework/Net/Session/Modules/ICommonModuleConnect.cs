namespace CommonGameModule.User;

/// <summary>
/// Receives the changes of one module, which is a part of the player's data on the server.
/// Each method gets the arguments of its event in <see cref="GlobalEventType"/>.
/// </summary>
public interface ICommonModuleConnect
{
    /// <summary>Called with the whole module as bytes.</summary>
    void ModuleDataUpdate(object?[]? args);

    /// <summary>Called when an entry of the module is new or has changed.</summary>
    void ModuleEnitiyUpdate(object?[]? args);

    void ModuleEntityRemove(object?[]? args);

    /// <summary>Called when the module's common data has changed, which belongs to no single entry.</summary>
    void ModuleExtUpdate(object?[]? args);

    /// <summary>A method that a receiver can use for its own preparation. The framework never calls it.</summary>
    void ModuleInit(object?[]? args) { }
}
