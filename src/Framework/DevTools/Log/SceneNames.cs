namespace CommonGameModule.Debugger;

/// <summary>Remembers by a single byte in which scene a line came.</summary>
internal sealed class SceneNames
{
    private const byte Unknown = byte.MaxValue;

    // Filled as the scenes come.
    private readonly string?[] names = new string?[Unknown];
    private Scene? scene;

    /// <summary>The scene that is loaded now.</summary>
    public string Current => scene?.Name ?? "";

    public byte CurrentNumber { get; private set; } = Unknown;

    public void Follow(Scene loaded)
    {
        if (loaded == scene)
            return;
        scene = loaded;
        CurrentNumber = (byte)Math.Clamp(loaded.BuildIndex, -1, Unknown);
        if (CurrentNumber != Unknown)
            names[CurrentNumber] = loaded.Name;
    }

    /// <summary>Scenes that are not among the content's have a name together.</summary>
    public string GetSceneName(byte number) => number == Unknown ? "AssetBundleScene" : names[number] ?? "";
}
