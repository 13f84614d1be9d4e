namespace Proj_pavik;

/// <summary>Extension methods that show a sprite by its name alone, without the name of its atlas.</summary>
public static class UIExtension
{
    /// <summary>Shows the sprite with this name. If it is in no atlas, the image stays as it is.</summary>
    public static void SetSpriteAuto(this Image image, string? spriteName, bool setNativeSize = false)
    {
        if (SpriteDirectory.Instance.GetParam(spriteName) is not "" and var atlas)
            image.SetSprite(spriteName!, atlas, setNativeSize);
        else if (!string.IsNullOrEmpty(spriteName))
            Log.Error($"加載图片资源出錯：{image.Name}  图片名字:{spriteName}");
    }

    /// <param name="setNativeSize">Not used, because renderers always show a sprite in its own size.</param>
    public static void SetSpriteImageAuto(this SpriteRenderer renderer, string spriteName, bool setNativeSize = false)
        => renderer.SetSpriteImage(spriteName, SpriteDirectory.Instance.GetParam(spriteName));
}
