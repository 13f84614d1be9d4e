namespace Proj_pavik;

/// <summary>The pictures and colours of all buttons, in the order of <see cref="ButtonLook"/>. All buttons share this asset.</summary>
public sealed class ButtonFaces : DataAsset
{
    public ButtonFace[] Faces = [];

    public ButtonFace this[ButtonLook look] => Faces[(int)look];
}
