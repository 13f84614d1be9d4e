namespace Pavik.Engine;

/// <summary>The shaders that a material can name.</summary>
public static class ShaderNames
{
    public const string Plain = "Plain";

    /// <summary>Adds its light to what is behind.</summary>
    public const string Additive = "Additive";

    public const string Grey = "Grey";

    /// <summary>Grey and dimmed, for things that cannot be used now.</summary>
    public const string MarkGrey = "MarkGrey";

    /// <summary>Makes the picture "_Bright" times as bright.</summary>
    public const string Bright = "Bright";

    /// <summary>Pulses to white and back.</summary>
    public const string Flash = "Flash";

    /// <summary>Draws a ship: "_Black" is the light that is added when the ship is hit, "_FillPhase" the share of grey.</summary>
    public const string Ship = "Ship";

    /// <summary>
    /// The same as <see cref="Ship"/>, but each corner's colour is mixed into the picture to show a hit.
    /// Its alpha is the share of this colour, so (1, 1, 1, 0) shows the picture as it is.
    /// </summary>
    public const string Skeleton = "Skeleton";

    /// <summary>Draws a glyph and the line around it inside a quad that the text's mesh effect has enlarged.</summary>
    public const string TextOutline = "TextEffect/MyOutline";

    /// <summary>Shows the share "_Progress" of the picture from the left, as opaque as "_BG_A".</summary>
    public const string ProgressBar = "ProgressBar";

    /// <summary>A bar that is cut "_CutNum" times; "_Progress" is the number of full pieces.</summary>
    public const string SegmentBar = "SegmentBar";

    /// <summary>
    /// Leaves a hole in the picture: its shape is "_GType" (1 an ellipse, 2 a rounded rectangle), its size "_SilderX" by "_SilderY"
    /// and its middle "_Center". "_Lit" gives the middle and the size of a second hole, which has no rim.
    /// </summary>
    public const string HoleMask = "HoleMask";

    /// <summary>Plays the cells of a picture, row by row from the top.</summary>
    public const string SpriteSheet = "SpriteSheet";

    /// <summary>Fog that is clear within the distance "_NotMaskDistance" of the place ("_CenterX", "_CenterY") in the world.</summary>
    public const string FogCircle = "FogCircle";

    /// <summary>A band of light that sweeps over the picture where the texture "_mask" is opaque.</summary>
    public const string Shine = "Shine";

    /// <summary>A picture that flows along a beam, made brighter and darker by the texture "_Noise".</summary>
    public const string Flow = "Flow";

    /// <summary>Meshes in sunlight, with a glowing rim.</summary>
    public const string Light = "Light";

    /// <summary>What a camera sees behind everything: a panorama, whose texture repeats, or a gradient when there is no picture.</summary>
    public const string Sky = "Sky";
}
