namespace Proj_pavik;

/// <summary>The kind of component on which <see cref="AutoLoadTexture"/> shows its texture.</summary>
public enum LoadTextureType
{
    Trail = 0,
    Sprite = 1,
    Partical = 2,
    RawImage = 3,
    Image = 4,
}
