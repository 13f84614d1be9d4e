namespace CommonGameModule.Debugger;

/// <summary>Shows the loaded scenes.</summary>
public sealed class SceneInformationWindow() : InformationWindow(new InformationSection("Scene Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Scene Count", static () => Scenes.LoadedScenes.Count),
        new("Scene Count In Build Settings", static () => Scenes.ContentSceneNames.Length),
        new("Active Scene Name", static () => Scenes.ActiveScene.Name),
        new("Active Scene Path", static () => Scenes.ActiveScene.BuildIndex < 0 ? "" : $"Scene/{Scenes.ActiveScene.Name}"),
        new("Active Scene Build Index", static () => Scenes.ActiveScene.BuildIndex),
        .. InformationRow.CreateConstantRows(false, "Active Scene Is Dirty"),
        new("Active Scene Is Loaded", static () => Scenes.LoadedScenes.Contains(Scenes.ActiveScene)),
        .. InformationRow.CreateConstantRows(true, "Active Scene Is Valid"),
        new("Active Scene Root Count", static () => Scenes.ActiveScene.RootCount),
    ];

    private static SceneList Scenes => Runtime.Current.Scenes;
}
