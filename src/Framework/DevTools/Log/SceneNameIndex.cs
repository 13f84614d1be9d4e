namespace CommonGameModule.Debugger;

/// <summary>Gives each scene a number of one byte, so that a log line can remember its scene in little memory.</summary>
internal sealed class SceneNameIndex
{
    private const byte UnknownSceneNumber = byte.MaxValue;

    // The names by the scenes' numbers; each is added when its scene becomes the active one.
    private readonly string?[] names = new string?[UnknownSceneNumber];
    private Scene? currentScene;

    /// <summary>The name of the active scene.</summary>
    public string CurrentSceneName => currentScene?.Name ?? "";

    public byte CurrentSceneNumber { get; private set; } = UnknownSceneNumber;

    public void SetCurrentScene(Scene loaded)
    {
        if (loaded == currentScene)
            return;
        currentScene = loaded;
        CurrentSceneNumber = (byte)Math.Clamp(loaded.BuildIndex, -1, UnknownSceneNumber);
        if (CurrentSceneNumber != UnknownSceneNumber)
            names[CurrentSceneNumber] = loaded.Name;
    }

    /// <summary>The name of the scene with this number. All scenes that are not part of the program's own content have the same name.</summary>
    public string GetSceneName(byte number) => number == UnknownSceneNumber ? "AssetBundleScene" : names[number] ?? "";
}
