namespace Ferrox;

/// <summary>Lists the objects of a template that code finds by their names (the outlets).</summary>
public interface IUIoutlet
{
    /// <summary>The object that has the list.</summary>
    SceneObject MgameObject { get; }

    IReadOnlyList<OutletInfo> OutletInfos { get; }

    /// <summary>The objects by their names. It throws if two objects have the same name, which is a mistake in the template.</summary>
    Dictionary<string, SceneObject?> GetObjectsByName() => OutletInfos.ToDictionary(static info => info.Name, static info => info.Object);
}
