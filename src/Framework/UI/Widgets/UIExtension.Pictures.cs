namespace Ferrox;

/// <content>Shows pictures that must be loaded first. Of several requests for a target, the latest counts, in whatever order they load.</content>
public static partial class UIExtension
{
    /// <summary>Shows a sprite. If the atlas does not have the sprite, the image becomes empty. If there is no such atlas, the image does not change.</summary>
    public static void SetSprite(this Image image, string spriteName, string atlasName, bool setNativeSize = false)
        => LoadAtlas(image, atlasName, CreateSpriteSetter(image, spriteName, setNativeSize));

    /// <summary>As <see cref="SetSprite"/>, without waiting in the queue.</summary>
    public static void SetSpriteNow(this Image image, string spriteName, string atlasName, bool setNativeSize = false)
        => LoadAtlas(image, atlasName, CreateSpriteSetter(image, spriteName, setNativeSize), isUrgent: true);

    /// <summary>Shows a sprite; only for the package loader. The caller has to release the handle, unless autoRelease is set.</summary>
    public static AssetHandle? SetSpriteForNewRes(this Image image, string spriteName, string atlasName, bool setNativeSize, bool autoRelease)
        => CheckPackageLoaderInUse() ? LoadAtlas(image, atlasName, CreateSpriteSetter(image, spriteName, setNativeSize), isReleased: autoRelease) : null;

    public static void SetSpriteImage(this SpriteRenderer renderer, string spriteName, string atlasName)
        => LoadAtlas(renderer, atlasName, CreateSpriteSetter(renderer, spriteName));

    /// <inheritdoc cref="SetSpriteForNewRes"/>
    /// <param name="setNativeSize">Not used, because renderers always show a sprite in its own size.</param>
    public static AssetHandle? SetSpriteImageForNewRes(this SpriteRenderer renderer, string spriteName, string atlasName, bool setNativeSize, bool autoRelease)
        => CheckPackageLoaderInUse() ? LoadAtlas(renderer, atlasName, CreateSpriteSetter(renderer, spriteName), isReleased: autoRelease) : null;

    /// <summary>Shows a whole texture, by its name below "Textures/".</summary>
    public static void SetTexturesSprite(this Image image, string path, bool setNativeSize = false)
        => ShowTexture(image, path, $"Textures/{path}.png", setNativeSize);

    /// <summary>Shows a whole texture, by its path with its ending.</summary>
    public static void SetTexturesSpriteForAll(this Image image, string path, bool setNativeSize = false)
        => ShowTexture(image, path, path, setNativeSize);

    /// <summary>Shows a texture, by its name below "Textures/". If it does not exist, the image becomes empty.</summary>
    public static async void SetTextures(this RawImage image, string name) => await image.SetTexturesAwait(name);

    /// <inheritdoc cref="SetTextures"/>
    public static async Task SetTexturesAwait(this RawImage image, string name)
    {
        if (!image.IsAlive())
            return;
        var isWanted = LatestRequest.Begin(image);
        var loaded = GameContent.LoadTexture(name + ".png");
        await loaded;
        if (isWanted())
            image.Texture = loaded.AssetObject as Texture;
    }

    private static bool CheckPackageLoaderInUse() => ContentLoader.PackageLoader.CheckInUse("此接口只支持新资源加载");

    private static AssetHandle? LoadAtlas(EngineObject target, string atlasName, Action<SpriteAtlas> show, bool isUrgent = false, bool isReleased = false)
    {
        if (!target.IsAlive())
            return null;
        var isWanted = LatestRequest.Begin(target);
        return GameContent.LoadAtlas(atlasName, loaded =>
        {
            if (loaded.AssetObject is SpriteAtlas atlas)
            {
                if (!isWanted())
                    return;
                show(atlas);
                if (isReleased)
                    loaded.Release();
            }
            else if (!loaded.IsReleased)
            {
                CLog.Warning($"图集[{atlasName}]加载失败");
            }
        }, isUrgent);
    }

    private static void ShowTexture(Image image, string name, string path, bool setNativeSize)
    {
        if (!image.IsAlive())
            return;
        var isWanted = LatestRequest.Begin(image);
        GameContent.Load(path, loaded =>
        {
            if (loaded.LoadSprite(Vector2.Zero) is not { } sprite)
                CLog.Error($"图片加载失败[{name}]");
            else if (isWanted())
                Show(image, sprite, setNativeSize);
        });
    }

    private static Action<SpriteAtlas> CreateSpriteSetter(Image image, string spriteName, bool setNativeSize)
        => atlas => Show(image, atlas.GetSprite(spriteName), setNativeSize);

    private static Action<SpriteAtlas> CreateSpriteSetter(SpriteRenderer renderer, string spriteName) => atlas => renderer.Sprite = atlas.GetSprite(spriteName);

    private static void Show(Image image, Sprite? sprite, bool setNativeSize)
    {
        image.Sprite = sprite;
        if (setNativeSize)
            image.SetNativeSize();
    }
}
