namespace Ferrox;

/// <content>Pictures that must be loaded first. Of several requests for one target the latest wins, however long each takes.</content>
public static partial class UIExtension
{
    /// <summary>An atlas without the sprite clears the image; without the atlas it stays as it is.</summary>
    public static void SetSprite(this Image image, string spriteName, string atlasName, bool setNativeSize = false)
        => LoadAtlas(image, atlasName, Showing(image, spriteName, setNativeSize));

    /// <summary>As <see cref="SetSprite"/>, without waiting in the queue.</summary>
    public static void SetSpriteNow(this Image image, string spriteName, string atlasName, bool setNativeSize = false)
        => LoadAtlas(image, atlasName, Showing(image, spriteName, setNativeSize), isUrgent: true);

    /// <summary>For the package loader alone. The handle is the caller's, unless it is to be released once the sprite is shown.</summary>
    public static AssetHandle? SetSpriteForNewRes(this Image image, string spriteName, string atlasName, bool setNativeSize, bool autoRelease)
        => IsNewResInUse() ? LoadAtlas(image, atlasName, Showing(image, spriteName, setNativeSize), isReleased: autoRelease) : null;

    public static void SetSpriteImage(this SpriteRenderer renderer, string spriteName, string atlasName)
        => LoadAtlas(renderer, atlasName, Showing(renderer, spriteName));

    /// <inheritdoc cref="SetSpriteForNewRes"/>
    /// <param name="setNativeSize">Renderers always show a sprite in its own size.</param>
    public static AssetHandle? SetSpriteImageForNewRes(this SpriteRenderer renderer, string spriteName, string atlasName, bool setNativeSize, bool autoRelease)
        => IsNewResInUse() ? LoadAtlas(renderer, atlasName, Showing(renderer, spriteName), isReleased: autoRelease) : null;

    /// <summary>A whole texture, by its name below "Textures/".</summary>
    public static void SetTexturesSprite(this Image image, string path, bool setNativeSize = false)
        => ShowTexture(image, path, setNativeSize, AppSetting.UseNewRes ? LoadSpriteForNewRes : LoadHelper.LoadSprite);

    /// <summary>A whole texture, by its path with its ending.</summary>
    public static void SetTexturesSpriteForAll(this Image image, string path, bool setNativeSize = false)
        => ShowTexture(image, path, setNativeSize, LoadHelper.LoadSpriteForAll);

    /// <summary>A texture by its name below "Textures/"; a missing one clears the image.</summary>
    public static async void SetTextures(this RawImage image, string name) => await image.SetTexturesAwait(name);

    /// <inheritdoc cref="SetTextures"/>
    public static async Task SetTexturesAwait(this RawImage image, string name)
    {
        if (!image.IsAlive())
            return;
        var isWanted = LatestRequest.Begin(image);
        var texture = AppSetting.UseNewRes
            ? (await NewResLoadHelper.LoadTextureAsync(name))?.AssetObject as Texture
            : await LoadHelper.LoadTexture(name);
        if (isWanted())
            image.Texture = texture;
    }

    private static bool IsNewResInUse()
    {
        if (!AppSetting.UseNewRes)
            CLog.Error("此接口只支持新资源加载");
        return AppSetting.UseNewRes;
    }

    private static AssetHandle? LoadAtlas(EngineObject target, string atlasName, Action<SpriteAtlas> show, bool isUrgent = false, bool isReleased = false)
    {
        if (!target.IsAlive())
            return null;
        var isWanted = LatestRequest.Begin(target);
        var path = $"{AppSetting.UIAtlasDir}{atlasName}.spriteatlas";
        if (AppSetting.UseNewRes)
        {
            return NewResLoadHelper.LoadAsset(path, handle =>
            {
                if (Take(handle.AssetObject) && isReleased)
                    handle.Release();
            }, []);
        }

        if (isUrgent)
            ResLoadHelper.LoadAssetNow(path, info => Take(info?.mainObject), []);
        else
            ResLoadHelper.LoadAsset(path, info => Take(info?.mainObject), []);
        return null;

        bool Take(object? loaded)
        {
            var atlas = loaded as SpriteAtlas;
            if (atlas is null)
                CLog.Warning($"图集[{atlasName}]加载失败");
            if (atlas is null || !isWanted())
                return false;
            show(atlas);
            return true;
        }
    }

    private static async void ShowTexture(Image image, string path, bool setNativeSize, Func<string, Task<Sprite?>> load)
    {
        if (!image.IsAlive())
            return;
        var isWanted = LatestRequest.Begin(image);
        var sprite = await load(path);
        if (sprite is null)
            CLog.Error($"图片加载失败[{path}]");
        else if (isWanted())
            Show(image, sprite, setNativeSize);
    }

    private static async Task<Sprite?> LoadSpriteForNewRes(string path)
        => (await FerroxEntry.GetModule<YOResourcesModule>().GetSpriteByTexture(path)).AssetObject is Texture texture
            ? new Sprite(texture, Vector2.Zero)
            : null;

    private static Action<SpriteAtlas> Showing(Image image, string spriteName, bool setNativeSize)
        => atlas => Show(image, atlas.GetSprite(spriteName), setNativeSize);

    private static Action<SpriteAtlas> Showing(SpriteRenderer renderer, string spriteName) => atlas => renderer.Sprite = atlas.GetSprite(spriteName);

    private static void Show(Image image, Sprite? sprite, bool setNativeSize)
    {
        image.Sprite = sprite;
        if (setNativeSize)
            image.SetNativeSize();
    }
}
