namespace Pavik.Engine;

/// <summary>A scene as its file describes it; every load makes its objects anew.</summary>
internal sealed class SceneTemplate(AssetData data, List<ObjectPlan> roots)
{
    /// <summary>The top objects, still outside every scene.</summary>
    public List<SceneObject> MakeRoots() => new TemplateMaker(data).MakeScene(roots);

    public Scene Open(bool additive)
    {
        // Made before the old scene goes, so that nobody sees an empty screen for longer than needed.
        var made = MakeRoots();
        var scene = Runtime.Current.Scenes.Open(data.Name, additive);
        scene.Begin(made);
        return scene;
    }
}
