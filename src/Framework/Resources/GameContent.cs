namespace Ferrox;

/// <summary>Loads the game's content: windows, effects, sounds, pictures and pools. Callers need not know which of the two loaders is in use.</summary>
/// <remarks>
/// Upper and lower case make no difference in paths. The callback gets the returned handle in a later frame.
/// If there is no such asset, the handle is empty, and this is logged.
/// Release the handle of an asset that is no longer needed; assets that are not released stay until the scene changes.
/// </remarks>
public static class GameContent
{
    /// <param name="path">The path with the file's ending, such as "Audio/Video/Reward.sound".</param>
    /// <param name="isUrgent">Whether to load the asset without waiting in the queue. The callback may then be called before this method returns.</param>
    public static AssetHandle Load(string path, Action<AssetHandle>? loaded = null, bool isUrgent = false)
        => ContentLoader.Current.Load(path, loaded, isUrgent);

    /// <param name="path">The path without the file's ending, such as "UI/Shop/BuyUI".</param>
    /// <inheritdoc cref="Load"/>
    public static AssetHandle LoadTemplate(string path, Action<AssetHandle>? loaded = null, bool isUrgent = false) => Load(path + ".prefab", loaded, isUrgent);

    /// <param name="name">The name of the atlas below "UIAtlas/", without the file's ending.</param>
    /// <inheritdoc cref="Load"/>
    public static AssetHandle LoadAtlas(string name, Action<AssetHandle>? loaded = null, bool isUrgent = false)
        => Load($"{AppSetting.UIAtlasDir}{name}.spriteatlas", loaded, isUrgent);

    /// <param name="name">The name of the texture below "Textures/", with the file's ending.</param>
    /// <inheritdoc cref="Load"/>
    public static AssetHandle LoadTexture(string name, Action<AssetHandle>? loaded = null) => Load("Textures/" + name, loaded);

    /// <summary>Returns the path of a file that the platform reads by itself, such as a sound.</summary>
    public static string GetFilePath(string path) => ContentLoader.Current.GetFilePath(path);
}
