namespace Pavik.Engine;

/// <summary>A flat shape that meets others; it never pushes, it only tells.</summary>
public abstract class Collider2D : Component, ILayerListener
{
    private readonly ContactShape shape = new();
    private uint shapeVersion;

    /// <summary>A trigger's contacts go to the trigger call, those of two solid ones to the solid call.</summary>
    [field: TemplateField]
    public bool IsTrigger { get; set; }

    /// <summary>The shape's middle in the object's own space.</summary>
    [field: TemplateField]
    public Vector2 Offset { get; set => Set(ref field, value); }

    /// <summary>The nearest body on this object or above it.</summary>
    public Body2D? Body
    {
        get
        {
            for (var at = Transform; at is not null; at = at.Parent)
                if (at.SceneObject.Body is { } body && at.SceneObject.IsOn)
                    return body;
            return null;
        }
    }

    /// <summary>The upright box around the shape as it stands in the world now.</summary>
    public Rect Bounds
    {
        get
        {
            var (low, high) = Shape.Extent;
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    // Its place in the flat arrays of its layer; none while the collider is off.
    internal ColliderLayer? Holder { get; set; }

    internal int Slot { get; set; }

    // New each time the collider is switched on or changes its layer, so that its contacts begin anew; 0 while it is off.
    internal uint Stay { get; set; }

    /// <summary>The shape as it stands in the world now.</summary>
    internal ContactShape Shape
    {
        get
        {
            if (Holder is null)
            {
                Draw(shape, Transform.World);
                return shape;
            }

            var transforms = Runtime.Current.Transforms;
            ref readonly var placement = ref transforms.World(Transform.Row);
            if (shapeVersion != transforms.VersionOf(Transform.Row))
                Draw(shape, placement);
            shapeVersion = transforms.VersionOf(Transform.Row);
            return shape;
        }
    }

    /// <summary>Whether a point of the world's x and y lies in the shape as it stands now.</summary>
    public bool ContainsPoint(Vector2 worldPoint) => ShapeMeeting.Contains(Shape, worldPoint);

    void ILayerListener.LayerChanged()
    {
        if (Holder is not null)
            Runtime.Current.Contacts.ChangeLayer(this);
    }

    internal override void EnterWorld()
    {
        shapeVersion = 0;
        Runtime.Current.Contacts.Add(this);
    }

    internal override void LeaveWorld() => Runtime.Current.Contacts.Remove(this);

    /// <summary>Whether a ray through the scene strikes the shape in its object's own plane, and how far along the ray.</summary>
    /// <param name="scratch">Drawn anew.</param>
    internal bool IsStruckBy(Vector3 origin, Vector3 direction, ContactShape scratch, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Transform.World, out var toLocal))
            return false;
        var start = Vector3.Transform(origin, toLocal);
        var way = Vector3.TransformNormal(direction, toLocal);
        distance = -start.Z / way.Z;
        if (!(distance >= 0 && float.IsFinite(distance)))
            return false;
        Draw(scratch, Matrix4x4.Identity);
        return ShapeMeeting.Contains(scratch, (start + way * distance).AsVector2());
    }

    /// <summary>What the shape covers at most, in the object's own space.</summary>
    internal abstract Reach Reach { get; }

    /// <summary>Draws the shape as the placement puts it.</summary>
    private protected abstract void Draw(ContactShape target, in Matrix4x4 placement);

    /// <summary>Changes a setting that the shape depends on.</summary>
    private protected void Set<T>(ref T setting, T value)
    {
        setting = value;
        shapeVersion = 0;
        Holder?.ShapeChanged(Slot);
    }

    private protected Vector2 Place(Vector2 local, in Matrix4x4 placement) => Vector2.Transform(Offset + local, placement);
}
