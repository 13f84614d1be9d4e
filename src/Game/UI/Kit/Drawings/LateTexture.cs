namespace Proj_pavik;

/// <summary>Shows a texture that code names. It is loaded for this one image and goes with it, because maps and skies are too large to keep.</summary>
public sealed class LateTexture : Component
{
    private AssetHandle? loaded;

    /// <param name="path">Below "Textures/", with its ending.</param>
    /// <param name="color">Lies over the texture; until that has come, the image keeps its own.</param>
    public void Show(string path, Color color)
    {
        loaded?.Release();
        loaded = GameContent.LoadTexture(path, answer => Take(answer, color));
    }

    protected override void OnDestroyed() => loaded?.Release();

    private void Take(AssetHandle answer, Color color)
    {
        if (answer != loaded || !this.IsAlive() || answer.AssetObject is not Texture texture || GetComponent<RawImage>() is not { } image)
            return;
        (image.Texture, image.Color) = (texture, color);
    }
}
