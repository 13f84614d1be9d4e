namespace Pavik.Engine;

/// <summary>One object of a template as its file describes it; what the file does not set is null.</summary>
internal sealed class ObjectPlan
{
    public required int LineNumber { get; init; }

    /// <summary>The template that this object is a copy of.</summary>
    public AssetReference? Template { get; init; }

    public string? Name { get; init; }

    public string? Tag { get; init; }

    public int? Layer { get; init; }

    public bool? IsActive { get; init; }

    /// <summary>The name under which code finds the object in the <see cref="Outlets"/> of the root, or of the nearest object above with its own.</summary>
    public string? OutletName { get; init; }

    /// <summary>Whether the object itself lists the outlets below it, and not an object above.</summary>
    public bool HasOwnOutlets { get; init; }

    /// <summary>A name for references within the file; an outlet's name serves as well.</summary>
    public string? Id { get; init; }

    public RectPlacement? Rect { get; init; }

    public Vector3? Position { get; init; }

    public Quaternion? Rotation { get; init; }

    public Vector3? Scale { get; init; }

    public List<ComponentPlan> Components { get; } = [];

    public List<ObjectPlan> Children { get; } = [];
}
