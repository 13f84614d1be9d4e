namespace Proj_pavik;

/// <summary>All looks of the kit's buttons, in the order of <see cref="ButtonLook"/>; every button reads the same asset.</summary>
public sealed class ButtonFaces : DataAsset
{
    public ButtonFace[] Faces = [];

    public ButtonFace this[ButtonLook look] => Faces[(int)look];
}
