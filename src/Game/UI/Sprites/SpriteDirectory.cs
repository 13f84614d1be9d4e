namespace Proj_pavik;

/// <summary>Knows the atlas of every sprite.</summary>
public sealed class SpriteDirectory : Singleton<SpriteDirectory>
{
    private const string FilePath = "data/spriteconfig/SpriteDirectory.txt";

    private OrderedDictionary<string, string>? atlasBySprite;

    public void InitDictionary() => InitDictionary(null);

    /// <summary>The callback comes once the directory stands, also when its file is missing.</summary>
    public void InitDictionary(Action? onDone)
    {
        Log.Info("读取 图片表");
        Log.Info("图片表开始加载");
        ResLoadHelper.LoadAsset(FilePath, asset =>
        {
            TakeIn(asset);
            onDone?.Invoke();
        });
    }

    /// <summary>The sprite's atlas; empty for one that is in none.</summary>
    public string GetParam(string? spriteName)
    {
        if (atlasBySprite is null)
            InitDictionary();
        return string.IsNullOrWhiteSpace(spriteName) ? "" : atlasBySprite?.GetValueOrDefault(spriteName) ?? "";
    }

    /// <summary>The atlases of these sprites, each once.</summary>
    public List<string> GetImagesPackageNames(List<string> spriteNames) => [.. spriteNames.Select(GetParam).Distinct()];

    /// <summary>The atlas of every entry, one after another.</summary>
    public List<string> GetAllParam() => [.. atlasBySprite?.Values ?? Enumerable.Empty<string>()];

    private void TakeIn(ResourcesInfo? asset)
    {
        Log.Info("图片表 ab读取完成");
        if (asset?.mainObject is TextAsset file)
            Read(file.Text);
        else
            Log.Error($"'{FilePath}' is missing; no sprite is found by its name alone.");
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
