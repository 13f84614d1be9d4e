namespace Pavik.Engine;

/// <summary>Where an object stands, relative to its parent; world values are worked out when asked for and kept.</summary>
public class Transform : Component
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool isWorldStale;
    private Transform? parent;
    private TransformList children;

    public Transform? Parent
    {
        get => parent;
        set => SetParent(value);
    }

    public int ChildCount => children.Count;

    public Transform? FirstChild => children.First;

    public Transform? LastChild => children.Last;

    public Transform? NextSibling { get; internal set; }

    public Transform? PreviousSibling { get; internal set; }

    /// <summary>The topmost transform above this one, or itself.</summary>
    public Transform Root
    {
        get
        {
            var top = this;
            while (top.parent is not null)
                top = top.parent;
            return top;
        }
    }

    public Vector3 LocalPosition
    {
        get
        {
            PlaceInParent();
            return localPosition;
        }

        set
        {
            LocalPositionSet(value);
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees about x, y and z, read back from 0 to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Rotations.ToEuler(localRotation);
        set => LocalRotation = Rotations.FromEuler(value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = parent is null ? value : parent.ToLocalPoint(value, LocalPosition);
    }

    public Quaternion Rotation
    {
        get
        {
            var rotation = localRotation;
            for (var above = parent; above is not null; above = above.parent)
                if (!above.localRotation.IsIdentity)
                    rotation = above.localRotation * rotation;
            return rotation;
        }

        set => LocalRotation = parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value);
    }

    public Vector3 EulerAngles
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.FromEuler(value);
    }

    /// <summary>The size in the world along the object's own axes.</summary>
    public Vector3 WorldScale
    {
        get
        {
            if (parent is null)
                return localScale;
            var unturned = World * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Rotation));
            return new Vector3(unturned.M11, unturned.M22, unturned.M33);
        }
    }

    /// <summary>Setting it turns the object so that its right side points there.</summary>
    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = Rotations.FromTo(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = Rotations.FromTo(Vector3.UnitY, value);
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Rotations.Look(value, Vector3.UnitY);
    }

    /// <summary>Takes points of this object to the world.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            if (isWorldStale)
                RefreshWorld();
            return ref world;
        }
    }

    /// <summary>Place among the siblings, from 0.</summary>
    public int SiblingIndex
    {
        get
        {
            var index = 0;
            for (var before = PreviousSibling; before is not null; before = before.PreviousSibling)
                index++;
            return index;
        }

        set
        {
            ref var siblings = ref Siblings();
            siblings.Remove(this);
            var next = siblings.First;
            for (var i = 0; i < value && next is not null; i++)
                next = next.NextSibling;
            siblings.Insert(this, next);
            StructureChanged();
        }
    }

    // The scene of a top object; none for templates and everything below the top.
    internal Scene? OwnScene { get; private set; }

    // Counts up in drawing order over all scenes; fresh after SceneList.RefreshOrder.
    internal int HierarchyOrder { get; set; }

    internal bool IsDetachedForGood { get; private set; }

    // The object's colliders that are on; they are told of every move.
    internal Collider2D? FirstCollider { get; set; }

    public void SetParent(Transform? newParent, bool keepWorld = true)
    {
        if (newParent == parent)
            return;
        for (var above = newParent; above is not null; above = above.parent)
            if (above == this)
                throw new ArgumentException($"'{Name}' cannot stand below itself.", nameof(newParent));
        MoveTo(newParent, newParent is null ? SceneObject.Scene ?? (SceneObject.ActiveInHierarchy ? Runtime.Current.Scenes.Active : null) : null, keepWorld);
    }

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast()
    {
        if (NextSibling is null)
            return;
        ref var siblings = ref Siblings();
        siblings.Remove(this);
        siblings.Insert(this, null);
        StructureChanged();
    }

    public Transform GetChild(int index)
    {
        var child = children.First;
        for (var i = 0; i < index && child is not null; i++)
            child = child.NextSibling;
        return index >= 0 && child is not null
            ? child
            : throw new ArgumentOutOfRangeException(nameof(index), $"'{Name}' has {children.Count} children, not {index + 1}.");
    }

    /// <summary>The direct child of that name, or the object at the path "A/B/C" below; inactive ones included.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            var child = at.children.First;
            while (child is not null && (child.IsDestroyed || !name.SequenceEqual(child.Name)))
                child = child.NextSibling;
            if (child is null)
                return null;
            at = child;
        }

        return at;
    }

    /// <summary>The first object of that name below, depth first, inactive ones included.</summary>
    public Transform? FindDeep(string name)
    {
        for (var child = children.First; child is not null; child = child.NextSibling)
        {
            if (child.IsDestroyed)
                continue;
            if (child.Name == name)
                return child;
            if (child.FindDeep(name) is { } found)
                return found;
        }

        return null;
    }

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToWorldVector(Vector3 local) => Vector3.TransformNormal(local, World);

    public Vector3 ToLocalPoint(Vector3 point) => ToLocalPoint(point, Vector3.Zero);

    public void SetPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    /// <summary>Moves along the object's own axes, or the world's.</summary>
    public void Translate(Vector3 step, bool inWorld = false)
        => Position += inWorld ? step : Vector3.Transform(step, Rotation);

    /// <summary>Turns about the object's own axes, in degrees.</summary>
    public void Rotate(Vector3 degrees) => LocalRotation = Quaternion.Normalize(localRotation * Rotations.FromEuler(degrees));

    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Rotations.AboutAxis(axis, degrees);
        var position = point + Vector3.Transform(Position - point, turn);
        SetPositionAndRotation(position, Quaternion.Normalize(turn * Rotation));
    }

    internal bool IsOnInTemplate()
    {
        for (var above = parent; above is not null; above = above.parent)
            if (!above.SceneObject.ActiveSelf)
                return false;
        return true;
    }

    internal void MoveTo(Transform? newParent, Scene? newScene, bool keepWorld)
    {
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        parent?.ChildrenChanged();
        if (parent is not null || OwnScene is not null)
            Siblings().Remove(this);
        parent = newParent;
        OwnScene = newParent is null ? newScene : null;
        if (parent is not null || OwnScene is not null)
            Siblings().Insert(this, null);
        Runtime.Current.Scenes.StructureVersion++;
        ParentChanged();
        if (keepWorld)
        {
            Rotation = rotation;
            LocalScale = ScaleWithin(scale);
            Position = position;
        }

        MarkMoved();
        parent?.ChildrenChanged();
        ObjectActivation.Refresh(SceneObject);
    }

    internal void DetachForGood()
    {
        if (parent is not null || OwnScene is not null)
        {
            Siblings().Remove(this);
            Runtime.Current.Scenes.StructureVersion++;
        }

        parent = null;
        OwnScene = null;
        MarkDetached();
    }

    /// <summary>Copies the placement of a clone's source.</summary>
    internal virtual void CopyPlacement(Transform source)
    {
        localPosition = source.localPosition;
        localRotation = source.localRotation;
        localScale = source.localScale;
        isWorldStale = true;
    }

    /// <summary>A child came, left, was switched on or off, or changed its place among the others.</summary>
    internal virtual void ChildrenChanged() { }

    // A child is linked without notices while a tree is being built outside every scene.
    internal void AdoptSilently(Transform child)
    {
        child.parent = this;
        children.Insert(child, null);
    }

    // The top objects of a scene stand in it before any of them is told.
    internal void EnterSilently(Scene scene)
    {
        OwnScene = scene;
        scene.Children.Insert(this, null);
        StructureChanged();
    }

    // Stale children follow from a stale parent, so a stale branch is not walked again.
    internal void MarkMoved()
    {
        if (isWorldStale)
            return;
        isWorldStale = true;
        for (var collider = FirstCollider; collider is not null; collider = collider.NextOnObject)
            collider.PlaceChanged();
        for (var child = children.First; child is not null; child = child.NextSibling)
            child.MarkMoved();
    }

    private protected void PlaceLocally(Vector2 position)
        => localPosition = new Vector3(position, localPosition.Z);

    /// <summary>Works out a local position that depends on the parent's rectangle.</summary>
    private protected virtual void PlaceInParent() { }

    private protected virtual void LocalPositionSet(Vector3 value) { }

    private protected virtual void ParentChanged() { }

    private void RefreshWorld()
    {
        PlaceInParent();
        if (parent is null)
        {
            SetLocalMatrix(ref world);
        }
        else if (localRotation.IsIdentity && localScale == Vector3.One)
        {
            // Most parts of a template only stand a little beside their parent.
            ref readonly var above = ref parent.World;
            world = above;
            world.Translation = Vector3.Transform(localPosition, above);
        }
        else
        {
            SetLocalMatrix(ref world);
            world *= parent.World;
        }

        isWorldStale = false;
    }

    private void SetLocalMatrix(ref Matrix4x4 matrix)
    {
        if (localRotation is { X: 0, Y: 0 })
        {
            // Most of a battle turns about z alone.
            var cos = localRotation.W * localRotation.W - localRotation.Z * localRotation.Z;
            var sin = 2 * localRotation.W * localRotation.Z;
            matrix.X = new Vector4(cos * localScale.X, sin * localScale.X, 0, 0);
            matrix.Y = new Vector4(-sin * localScale.Y, cos * localScale.Y, 0, 0);
            matrix.Z = new Vector4(0, 0, localScale.Z, 0);
        }
        else
        {
            matrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        }

        matrix.W = new Vector4(localPosition, 1);
    }

    // On an axis that the world has squeezed to nothing, the kept local value stands in.
    private Vector3 ToLocalPoint(Vector3 point, Vector3 kept)
    {
        ref readonly var matrix = ref World;

        // A parent that is neither turned nor scaled, such as the root of a pool, only stands aside.
        if (matrix.X == Vector4.UnitX && matrix.Y == Vector4.UnitY && matrix.Z == Vector4.UnitZ)
            return point - matrix.Translation;
        if (Matrix4x4.Invert(matrix, out var inverse) && MathF.Abs(matrix.GetDeterminant()) > 1e-12f)
            return Vector3.Transform(point, inverse);
        var offset = point - matrix.Translation;
        return new Vector3(
            Along(new Vector3(matrix.M11, matrix.M12, matrix.M13), offset, kept.X),
            Along(new Vector3(matrix.M21, matrix.M22, matrix.M23), offset, kept.Y),
            Along(new Vector3(matrix.M31, matrix.M32, matrix.M33), offset, kept.Z));
    }

    private static float Along(Vector3 axis, Vector3 offset, float kept)
    {
        var length = axis.LengthSquared();
        return length < 1e-12f ? kept : Vector3.Dot(offset, axis) / length;
    }

    private Vector3 ScaleWithin(Vector3 worldScale)
    {
        var above = parent?.WorldScale ?? Vector3.One;
        return new Vector3(
            ScaleWithin(above.X, worldScale.X, localScale.X),
            ScaleWithin(above.Y, worldScale.Y, localScale.Y),
            ScaleWithin(above.Z, worldScale.Z, localScale.Z));
    }

    // A hidden parent, old or new, tells nothing about the size.
    private static float ScaleWithin(float above, float world, float kept) => above == 0 || world == 0 ? kept : world / above;

    private ref TransformList Siblings()
    {
        if (parent is not null)
            return ref parent.children;
        if (OwnScene is not null)
            return ref OwnScene.Children;
        throw new InvalidOperationException($"'{Name}' stands alone outside every scene; it has no siblings.");
    }

    private void MarkDetached()
    {
        IsDetachedForGood = true;
        for (var child = children.First; child is not null; child = child.NextSibling)
            child.MarkDetached();
    }

    private void StructureChanged()
    {
        Runtime.Current.Scenes.StructureVersion++;
        parent?.ChildrenChanged();
    }
}
