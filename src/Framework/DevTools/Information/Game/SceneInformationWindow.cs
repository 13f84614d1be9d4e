namespace CommonGameModule.Debugger;

/// <summary>Shows the loaded scenes.</summary>
public sealed class SceneInformationWindow() : InformationWindow(new InformationSection("Scene Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Scene Count", static () => Scenes.Loaded.Count),
        new("Scene Count In Build Settings", static () => Scenes.ContentSceneNames.Length),
        new("Active Scene Name", static () => Scenes.Active.Name),
        new("Active Scene Path", static () => Scenes.Active.BuildIndex < 0 ? "" : $"Scene/{Scenes.Active.Name}"),
        new("Active Scene Build Index", static () => Scenes.Active.BuildIndex),
        .. InformationRow.CreateConstantRows(false, "Active Scene Is Dirty"),
        new("Active Scene Is Loaded", static () => Scenes.Loaded.Contains(Scenes.Active)),
        .. InformationRow.CreateConstantRows(true, "Active Scene Is Valid"),
        new("Active Scene Root Count", static () => Scenes.Active.RootCount),
    ];

    private static SceneList Scenes => Runtime.Current.Scenes;
}
