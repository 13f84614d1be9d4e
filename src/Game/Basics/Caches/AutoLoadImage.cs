namespace Proj_pavik;

/// <summary>Stores the name of the sprite that an image has to show, for the code that loads it.</summary>
public sealed class AutoLoadImage : Component
{
    public string spriteName = "";
    public Image? img;

    public void Set(Image? image, string name)
    {
        img = image;
        spriteName = name;
    }
}
