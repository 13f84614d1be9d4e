namespace CommonGameModule.Debugger;

/// <summary>Gives each scene a number of one byte, so that a log line can remember its scene in little memory.</summary>
internal sealed class SceneNameIndex
{
    private const byte Unknown = byte.MaxValue;

    // The names by the scenes' numbers; each is added when its scene becomes the active one.
    private readonly string?[] names = new string?[Unknown];
    private Scene? scene;

    /// <summary>The name of the active scene.</summary>
    public string Current => scene?.Name ?? "";

    public byte CurrentSceneNumber { get; private set; } = Unknown;

    public void Follow(Scene loaded)
    {
        if (loaded == scene)
            return;
        scene = loaded;
        CurrentSceneNumber = (byte)Math.Clamp(loaded.BuildIndex, -1, Unknown);
        if (CurrentSceneNumber != Unknown)
            names[CurrentSceneNumber] = loaded.Name;
    }

    /// <summary>The name of the scene with this number. All scenes that are not part of the program's own content have the same name.</summary>
    public string GetSceneName(byte number) => number == Unknown ? "AssetBundleScene" : names[number] ?? "";
}
