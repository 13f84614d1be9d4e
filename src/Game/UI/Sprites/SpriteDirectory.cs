namespace Proj_pavik;

/// <summary>Finds the atlas that contains a sprite, by the name of the sprite.</summary>
public sealed class SpriteDirectory : Singleton<SpriteDirectory>
{
    private const string FilePath = "data/spriteconfig/SpriteDirectory.txt";

    private OrderedDictionary<string, string>? atlasBySprite;

    public void InitDictionary() => InitDictionary(null);

    /// <summary>Loads the directory, and calls back when that is done, even if the file is missing.</summary>
    public void InitDictionary(Action? onDone)
    {
        Log.Info("读取 图片表");
        Log.Info("图片表开始加载");
        ResLoadHelper.LoadAsset(FilePath, asset =>
        {
            OnTableLoaded(asset);
            onDone?.Invoke();
        });
    }

    /// <summary>Returns the name of the atlas that contains the sprite; empty if there is none.</summary>
    public string GetParam(string? spriteName)
    {
        if (atlasBySprite is null)
            InitDictionary();
        return string.IsNullOrWhiteSpace(spriteName) ? "" : atlasBySprite?.GetValueOrDefault(spriteName) ?? "";
    }

    /// <summary>Returns the names of the atlases that contain these sprites, without duplicates.</summary>
    public List<string> GetImagesPackageNames(List<string> spriteNames) => [.. spriteNames.Select(GetParam).Distinct()];

    /// <summary>Returns the name of the atlas for every sprite, with duplicates.</summary>
    public List<string> GetAllParam() => [.. atlasBySprite?.Values ?? Enumerable.Empty<string>()];

    private void OnTableLoaded(ResourcesInfo? asset)
    {
        Log.Info("图片表 ab读取完成");
        if (asset?.mainObject is TextAsset file)
            Read(file.Text);
        else
            Log.Error($"'{FilePath}' is missing, so the game finds no sprite by its name alone.");
        atlasBySprite ??= [];
        Log.Info("图片表初始化完成");
    }

    private void Read(string text)
    {
        atlasBySprite = [];
        foreach (var line in text.Split("\r\n", StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Split('\t') is not [var sprite, var atlas, ..])
                Utils_Log.LogError($"SpriteDirectory: '{line}' names no atlas.");
            else if (sprite.Length > 0 && !atlasBySprite.TryAdd(sprite, atlas))
                Utils_Log.LogError($"出现了重复key:{sprite},请及时检查");
        }

        Log.Info("图片表 解析完成");
    }
}
