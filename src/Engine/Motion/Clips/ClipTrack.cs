namespace Pavik.Engine;

/// <summary>One field or property that a clip changes, on an object found by its path.</summary>
[TemplateRecord]
public sealed class ClipTrack
{
    /// <summary>The path below the playing object, such as "Body/Wing"; empty for that object itself.</summary>
    public string Object = "";

    /// <summary>The class of the component; empty for the object's transform and its Active switch.</summary>
    public string Component = "";

    /// <summary>The field or property that changes, by its name in templates, such as "Scale". "Position.X" changes only one of its numbers.</summary>
    public string Property = "";

    public VectorCurve Keys = new();

    /// <summary>The sprites between which the clip switches, if the property is a sprite. The keys are then indices in this list.</summary>
    public List<Sprite> Sprites = [];
}
