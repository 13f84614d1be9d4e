namespace Pavik.Engine;

/// <summary>A scene: objects that are loaded and destroyed together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    /// <summary>The scene's index in <see cref="SceneList.ContentSceneNames"/>; -1 for a scene that code has made.</summary>
    public int BuildIndex => Array.FindIndex(Runtime.Current.Scenes.ContentSceneNames, name => name.Equals(Name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The top objects in their order.</summary>
    public IEnumerable<SceneObject> Roots
    {
        get
        {
            for (var root = Children.First; root is not null; root = root.NextSibling)
                yield return root.SceneObject;
        }
    }

    public int RootCount => Children.Count;

    internal TransformList Children;

    /// <summary>The scene's number in drawing order, which is lower than those of all its objects.</summary>
    internal long HierarchyOrder { get; set; }

    /// <summary>Moves a template, or the top object of another scene, into this scene. The components of a template begin to run there.</summary>
    public void Add(SceneObject root) => root.Transform.Reparent(null, this, keepWorld: true);

    /// <summary>Fills a new scene with objects that were not in a scene before.</summary>
    internal void Populate(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots)
            root.Transform.EnterSceneSilently(this);
        ObjectActivation.ActivateRoots(roots);
    }
}
