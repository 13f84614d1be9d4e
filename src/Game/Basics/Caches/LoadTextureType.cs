namespace Proj_pavik;

/// <summary>Where <see cref="AutoLoadTexture"/> puts its texture.</summary>
public enum LoadTextureType
{
    Trail = 0,
    Sprite = 1,
    Partical = 2,
    RawImage = 3,
    Image = 4,
}
