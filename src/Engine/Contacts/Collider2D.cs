namespace Pavik.Engine;

/// <summary>Base class of colliders: flat shapes whose contacts with other colliders are reported. Colliders never push each other.</summary>
public abstract class Collider2D : Component, ILayerListener
{
    private readonly ContactShape shape = new();
    private uint shapeVersion;

    /// <summary>Whether contacts with this collider are reported through OnTriggerEnter; those between two solid colliders use OnSolidEnter.</summary>
    [field: TemplateField]
    public bool IsTrigger { get; set; }

    /// <summary>The shape's middle in the object's own space.</summary>
    [field: TemplateField]
    public Vector2 Offset { get; set => SetAndInvalidateShape(ref field, value); }

    /// <summary>The nearest body on this object or above it.</summary>
    public Body2D? Body
    {
        get
        {
            for (var at = Transform; at is not null; at = at.Parent)
                if (at.SceneObject.Body is { } body && at.SceneObject.CountsAsActive)
                    return body;
            return null;
        }
    }

    /// <summary>The upright box around the shape as it stands in the world now.</summary>
    public Rect Bounds
    {
        get
        {
            var (low, high) = Shape.BoundingBox;
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    // The layer whose arrays hold this collider's data, and its index in them. OwningLayer is null while the collider is off.
    internal ColliderLayer? OwningLayer { get; set; }

    internal int SlotInLayer { get; set; }

    // A new number each time the collider is switched on or changes its layer, so that its contacts count as new then; 0 while it is off.
    internal uint ActivationId { get; set; }

    /// <summary>The shape as it stands in the world now.</summary>
    internal ContactShape Shape
    {
        get
        {
            if (OwningLayer is null)
            {
                WriteShape(shape, Transform.WorldMatrix);
                return shape;
            }

            var transforms = Runtime.Current.Transforms;
            ref readonly var placement = ref transforms.GetWorldMatrix(Transform.TableRow);
            if (shapeVersion != transforms.GetVersion(Transform.TableRow))
                WriteShape(shape, placement);
            shapeVersion = transforms.GetVersion(Transform.TableRow);
            return shape;
        }
    }

    /// <summary>Returns whether the shape contains a point, given by its x and y in the world.</summary>
    public bool ContainsPoint(Vector2 worldPoint) => ShapeCollision.Contains(Shape, worldPoint);

    void ILayerListener.OnLayerChanged()
    {
        if (OwningLayer is not null)
            Runtime.Current.ContactSystem.MoveToCurrentLayer(this);
    }

    internal override void RegisterWithEngine()
    {
        shapeVersion = 0;
        Runtime.Current.ContactSystem.AddCollider(this);
    }

    internal override void UnregisterFromEngine() => Runtime.Current.ContactSystem.RemoveCollider(this);

    /// <summary>Returns whether a ray in 3D space hits the shape, which lies flat in its object's plane, and at what distance along the ray.</summary>
    /// <param name="scratch">A shape to work with; its content is replaced.</param>
    internal bool IsHitByRay(Vector3 origin, Vector3 direction, ContactShape scratch, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Transform.WorldMatrix, out var toLocal))
            return false;
        var start = Vector3.Transform(origin, toLocal);
        var way = Vector3.TransformNormal(direction, toLocal);
        distance = -start.Z / way.Z;
        if (!(distance >= 0 && float.IsFinite(distance)))
            return false;
        WriteShape(scratch, Matrix4x4.Identity);
        return ShapeCollision.Contains(scratch, (start + way * distance).AsVector2());
    }

    /// <summary>A box that contains the whole shape, in the object's own space.</summary>
    internal abstract RoundedBox LocalBounds { get; }

    /// <summary>Writes the shape into the target, moved, turned and scaled by the matrix.</summary>
    private protected abstract void WriteShape(ContactShape target, in Matrix4x4 placement);

    /// <summary>Changes a setting that the shape depends on.</summary>
    private protected void SetAndInvalidateShape<T>(ref T setting, T value)
    {
        setting = value;
        shapeVersion = 0;
        OwningLayer?.OnShapeChanged(SlotInLayer);
    }

    private protected Vector2 ToWorldPoint(Vector2 local, in Matrix4x4 placement) => Vector2.Transform(Offset + local, placement);
}
