namespace Pavik.Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    /// <summary>Its place among <see cref="SceneList.InContent"/>; -1 for one that code has made.</summary>
    public int BuildIndex => Array.FindIndex(Runtime.Current.Scenes.InContent, name => name.Equals(Name, StringComparison.OrdinalIgnoreCase));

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

    /// <summary>Stands before the numbers of all its objects.</summary>
    internal long HierarchyOrder { get; set; }

    /// <summary>Puts a template or the top object of another scene here, where it begins to live.</summary>
    public void Add(SceneObject root) => root.Transform.MoveTo(null, this, keepWorld: true);

    /// <summary>Fills a new scene with objects that have not lived yet.</summary>
    internal void Begin(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots)
            root.Transform.EnterSilently(this);
        ObjectActivation.Begin(roots);
    }
}
