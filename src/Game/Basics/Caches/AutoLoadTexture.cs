namespace Proj_pavik;

/// <summary>Loads a texture and shows it on the object that has this component.</summary>
public sealed class AutoLoadTexture : Component
{
    /// <summary>The path of the file below "Textures/", with the file extension.</summary>
    public string FilePath = "";

    /// <summary>Whether loading starts when the component is created, instead of in its first frame.</summary>
    public bool LoadOnAwake;

    public LoadTextureType type;

    public void LoadTexture()
    {
        if (FilePath.Length > 0)
            TextureLoader.Instance.AsyncLoadTexture(FilePath, Show);
    }

    protected override void OnCreated()
    {
        if (LoadOnAwake)
            LoadTexture();
    }

    protected override void OnStarted()
    {
        if (!LoadOnAwake)
            LoadTexture();
    }

    private void Show(AssetHandle loaded)
    {
        if (!this.IsAlive() || loaded.LoadSprite(Vector2.Zero) is not { } sprite)
            return;
        switch (type)
        {
            case LoadTextureType.Trail or LoadTextureType.Partical when GetComponent<Renderer>() is { } renderer:
                renderer.ShaderValues.SetTexture(ShaderValues.MainTextureName, sprite.Texture);
                break;
            case LoadTextureType.Sprite when GetComponent<SpriteRenderer>() is { } picture:
                picture.Sprite = sprite;
                break;
            case LoadTextureType.RawImage when GetComponent<RawImage>() is { } image:
                image.Texture = sprite.Texture;
                break;
            case LoadTextureType.Image when GetComponent<Image>() is { } image:
                image.Sprite = sprite;
                break;
        }
    }
}
