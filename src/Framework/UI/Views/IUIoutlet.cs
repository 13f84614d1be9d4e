namespace Ferrox;

/// <summary>Lists the objects of a template that code knows by name.</summary>
public interface IUIoutlet
{
    /// <summary>The object that carries the list.</summary>
    SceneObject MgameObject { get; }

    IReadOnlyList<OutletInfo> OutletInfos { get; }

    /// <summary>Throws when two objects share a name, which is a mistake in the template.</summary>
    Dictionary<string, SceneObject?> ReadObjects() => OutletInfos.ToDictionary(static info => info.Name, static info => info.Object);
}
