namespace Pavik.Engine;

/// <summary>A scene as its file describes it; every load makes its objects anew.</summary>
internal sealed class SceneTemplate(AssetLoadContext data, List<ObjectPlan> roots)
{
    /// <summary>Makes the scene's top objects and everything below them; they do not belong to a scene yet.</summary>
    public List<SceneObject> CreateRootObjects() => new TemplateMaker(data).CreateSceneRoots(roots);

    public Scene Open(bool additive)
    {
        // Makes the new objects before the old scene is destroyed, so that the old scene stays if this fails.
        var made = CreateRootObjects();
        var scene = Runtime.Current.Scenes.OpenEmptyScene(data.Name, additive);
        scene.Populate(made);
        return scene;
    }
}
