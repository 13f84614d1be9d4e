namespace Ferrox;

/// <summary>The door to the game's content: windows, effects, sounds, pictures and pools load here, whichever loaders are in use.</summary>
/// <remarks>
/// Paths may have any case. The callback gets the returned handle on a later frame, empty and with one log line when there is nothing at that path.
/// Whoever is done with an asset releases its handle. What nobody releases stays until the scene changes.
/// </remarks>
public static class GameContent
{
    /// <param name="path">With its ending, "Audio/Video/Reward.sound".</param>
    /// <param name="isUrgent">Passes all who wait; what is there already may be handed over before this returns.</param>
    public static AssetHandle Load(string path, Action<AssetHandle>? loaded = null, bool isUrgent = false) => LoaderFamily.Current.Load(path, loaded, isUrgent);

    /// <param name="path">Without an ending, "UI/Shop/BuyUI".</param>
    /// <inheritdoc cref="Load"/>
    public static AssetHandle LoadTemplate(string path, Action<AssetHandle>? loaded = null, bool isUrgent = false) => Load(path + ".prefab", loaded, isUrgent);

    /// <param name="name">Below "UIAtlas/", without an ending.</param>
    /// <inheritdoc cref="Load"/>
    public static AssetHandle LoadAtlas(string name, Action<AssetHandle>? loaded = null, bool isUrgent = false)
        => Load($"{AppSetting.UIAtlasDir}{name}.spriteatlas", loaded, isUrgent);

    /// <param name="name">Below "Textures/", with its ending.</param>
    /// <inheritdoc cref="Load"/>
    public static AssetHandle LoadTexture(string name, Action<AssetHandle>? loaded = null) => Load("Textures/" + name, loaded);

    /// <summary>Where the platform finds a file that it reads itself.</summary>
    public static string FindFile(string path) => LoaderFamily.Current.FindFile(path);
}
