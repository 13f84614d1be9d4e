namespace Pavik.Engine;

/// <summary>The loaded scenes, and one more for objects that stay when scenes are replaced.</summary>
public sealed class SceneList
{
    private readonly List<Scene> loadedScenes = [];

    internal SceneList()
    {
        HierarchyNumbering = new HierarchyNumbering(this);
        ActiveScene = OpenEmptyScene("");
    }

    public IReadOnlyList<Scene> LoadedScenes => loadedScenes;

    /// <summary>The names of all scenes that were built, in lower case and in their order.</summary>
    public string[] ContentSceneNames => field ??= AssetStore.FindSceneNames();

    /// <summary>The scene into which new objects without a parent are put.</summary>
    public Scene ActiveScene { get; set; }

    /// <summary>Holds the objects that stay when scenes are replaced.</summary>
    public Scene PersistentScene { get; } = new("Persistent");

    internal HierarchyNumbering HierarchyNumbering { get; }

    /// <summary>Moves the object's whole tree to the scene that stays when others are replaced.</summary>
    public void KeepAlive(SceneObject target) => PersistentScene.Add(target.Transform.Root.SceneObject);

    /// <summary>Opens an empty scene. If it replaces the others, their objects are destroyed before this method returns.</summary>
    public Scene OpenEmptyScene(string name, bool additive = false)
    {
        var scene = new Scene(name);
        if (additive)
        {
            loadedScenes.Add(scene);
            HierarchyNumbering.RenumberAll();
            return scene;
        }

        var replaced = loadedScenes.SelectMany(static old => old.Roots).ToArray();
        loadedScenes.Clear();
        loadedScenes.Add(scene);
        HierarchyNumbering.RenumberAll();
        ActiveScene = scene;
        Runtime.Current.Clock.SceneStartTime = Runtime.Current.Clock.ScaledTime;

        // Destroyed now and not at the end of the frame; otherwise OnDestroyed of old objects could undo what the objects of the new scene have set up.
        foreach (var root in replaced)
            root.Destroy();
        foreach (var root in replaced)
            root.DestroyNow();
        return scene;
    }

    /// <summary>Reads a scene, by its name in an open bundle or its path below the content's Scene folder, and opens it on a later frame.</summary>
    public SceneLoad LoadAsync(string path, bool additive = false)
    {
        var load = new SceneLoad(path[(path.LastIndexOf('/') + 1)..], additive);
        var assets = Runtime.Current.Assets;
        Runtime.Current.BackgroundWork.Run(path, () =>
        {
            var entry = assets.FindScene(path);
            if (entry is not null)
                assets.PrepareWithReferences(entry);
            return entry;
        }).Then(entry => load.OnTemplateRead((SceneTemplate?)entry?.Load(assets)));
        return load;
    }

    public void CloseScene(Scene scene)
    {
        if (!loadedScenes.Remove(scene))
            return;
        foreach (var root in scene.Roots.ToArray())
            root.Destroy();
        if (ActiveScene == scene)
            ActiveScene = loadedScenes.LastOrDefault() ?? OpenEmptyScene("");
    }

    /// <summary>The first active object of that name, or at that path ("A/B/C") from a top object down.</summary>
    public SceneObject? FindActiveObject(string nameOrPath)
    {
        var isPath = nameOrPath.Contains('/');
        foreach (var scene in GetAllScenes())
            foreach (var root in scene.Roots)
                if ((isPath ? FindActiveByPath(root, nameOrPath) : FindActiveByName(root, nameOrPath)) is { } found)
                    return found;
        return null;
    }

    public SceneObject? FindActiveWithTag(string tag) => FindAllActiveWithTag(tag).FirstOrDefault();

    /// <summary>All active objects with the tag, in hierarchy order.</summary>
    public List<SceneObject> FindAllActiveWithTag(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var scene in GetAllScenes())
            foreach (var root in scene.Roots)
                CollectActiveWithTag(root, tag, found);
        return found;
    }

    public T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in GetAllScenes())
            foreach (var root in scene.Roots)
                if (root.GetComponentInChildren<T>(includeInactive) is { } found)
                    return found;
        return null;
    }

    public List<T> FindComponents<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in GetAllScenes())
            foreach (var root in scene.Roots)
                root.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Marks all objects as destroyed, so that code which still refers to them does not take them for a part of the next run.</summary>
    internal void DestroyAllObjects()
    {
        foreach (var scene in GetAllScenes())
            foreach (var root in scene.Roots)
                root.Destroy();
    }

    internal IEnumerable<Scene> GetAllScenes() => loadedScenes.Append(PersistentScene);

    /// <summary>The scene whose objects are drawn next; null after the last.</summary>
    internal Scene? GetNextScene(Scene scene)
    {
        if (scene == PersistentScene)
            return null;
        var next = loadedScenes.IndexOf(scene) + 1;
        return next < loadedScenes.Count ? loadedScenes[next] : PersistentScene;
    }

    private static SceneObject? FindActiveByName(SceneObject at, string name)
    {
        if (!at.ActiveInHierarchy || at.IsDestroyed)
            return null;
        if (at.Name == name)
            return at;
        for (var child = at.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (FindActiveByName(child.SceneObject, name) is { } found)
                return found;
        return null;
    }

    // Tries every child of that name, because perhaps only one of them is active or has the rest of the path below it.
    private static SceneObject? FindActiveByPath(SceneObject at, ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        if (!at.ActiveInHierarchy || at.IsDestroyed || !name.SequenceEqual(at.Name))
            return null;
        if (slash < 0)
            return at;
        for (var child = at.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (FindActiveByPath(child.SceneObject, path[(slash + 1)..]) is { } found)
                return found;
        return null;
    }

    private static void CollectActiveWithTag(SceneObject at, string tag, List<SceneObject> found)
    {
        if (!at.ActiveInHierarchy || at.IsDestroyed)
            return;
        if (at.Tag == tag)
            found.Add(at);
        for (var child = at.Transform.FirstChild; child is not null; child = child.NextSibling)
            CollectActiveWithTag(child.SceneObject, tag, found);
    }
}
