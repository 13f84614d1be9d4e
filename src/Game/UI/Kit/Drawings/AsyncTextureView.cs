namespace Proj_pavik;

/// <summary>
/// Shows a texture that code names.
/// It is loaded for this image alone and released with it, because maps and skies are too large to be cached.
/// </summary>
public sealed class AsyncTextureView : Component
{
    private AssetHandle? requestedTexture;

    /// <param name="path">The path of the texture below "Textures/", with the file extension.</param>
    /// <param name="color">The colour with which the texture is tinted as soon as it is loaded.</param>
    public void Show(string path, Color color)
    {
        requestedTexture?.Release();
        requestedTexture = GameContent.LoadTexture(path, answer => OnTextureLoaded(answer, color));
    }

    protected override void OnDestroyed() => requestedTexture?.Release();

    private void OnTextureLoaded(AssetHandle answer, Color color)
    {
        if (answer != requestedTexture || !this.IsAlive() || answer.AssetObject is not Texture texture || GetComponent<RawImage>() is not { } image)
            return;
        image.Texture = texture;
        image.Color = color;
    }
}
