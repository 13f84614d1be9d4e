namespace Proj_pavik;

/// <summary>Pictures by their names alone.</summary>
public static class UIExtension
{
    /// <summary>One that is in no atlas leaves the image as it is.</summary>
    public static void SetSpriteAuto(this Image image, string? spriteName, bool setNativeSize = false)
    {
        var atlas = SpriteDirectory.Instance.GetParam(spriteName);
        if (atlas.Length == 0)
            Utils_Log.LogError($"加載图片资源出錯：{image.Name}  图片名字:{spriteName}");
        else
            image.SetSprite(spriteName!, atlas, setNativeSize);
    }

    /// <param name="setNativeSize">Renderers always show a sprite in its own size.</param>
    public static void SetSpriteImageAuto(this SpriteRenderer renderer, string spriteName, bool setNativeSize = false)
        => renderer.SetSpriteImage(spriteName, SpriteDirectory.Instance.GetParam(spriteName));
}
