namespace Proj_pavik;

/// <summary>Remembers which sprite an image is meant to show; whoever fills the image asks it.</summary>
public sealed class AutoLoadImage : Component
{
    public string spriteName = "";
    public Image? img;

    public void Set(Image? image, string name) => (img, spriteName) = (image, name);
}
