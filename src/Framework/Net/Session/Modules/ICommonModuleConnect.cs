namespace CommonGameModule.User;

/// <summary>Hears of every change of a module; each call brings what the event carries.</summary>
public interface ICommonModuleConnect
{
    /// <summary>The whole module, as bytes.</summary>
    void ModuleDataUpdate(object?[]? args);

    /// <summary>A new or changed thing in it.</summary>
    void ModuleEnitiyUpdate(object?[]? args);

    void ModuleEntityRemove(object?[]? args);

    /// <summary>What belongs to no single thing in it.</summary>
    void ModuleExtUpdate(object?[]? args);

    /// <summary>For the receiver's own use; no event calls it.</summary>
    void ModuleInit(object?[]? args) { }
}
