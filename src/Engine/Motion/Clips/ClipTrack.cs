namespace Pavik.Engine;

/// <summary>One field or property that a clip changes, on an object found by its path.</summary>
[TemplateRecord]
public sealed class ClipTrack
{
    /// <summary>The path below the playing object, such as "Body/Wing"; empty for that object itself.</summary>
    public string Object = "";

    /// <summary>The class of the component; empty for the object's transform and its Active switch.</summary>
    public string Component = "";

    /// <summary>The template name of what changes, such as "Scale" or "Color", or one number of it: "Position.X", "Color.A".</summary>
    public string Property = "";

    public VectorCurve Keys = new();

    /// <summary>For a property that shows a sprite: the keys tell which of these, counted from 0.</summary>
    public List<Sprite> Sprites = [];
}
