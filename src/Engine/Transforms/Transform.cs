namespace Pavik.Engine;

/// <summary>Where an object stands, relative to its parent. Its place in the world is calculated when it is first read after a change, and then kept.</summary>
public class Transform : Component
{
    // In a scene, the object's placement lies in its row of this table. Outside of all scenes the table is null, and placementOutsideTable is used.
    private TransformTable? table;
    private Placement placementOutsideTable = Placement.Identity;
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
            if (MayBeRectTransform)
                UpdateLocalPosition();
            return LocalPlacement.Position;
        }

        set
        {
            if (MayBeRectTransform)
                OnLocalPositionSet(value);
            LocalPlacement.Position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => LocalPlacement.Rotation;
        set
        {
            LocalPlacement.Rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => LocalPlacement.Scale;
        set
        {
            ref var scale = ref LocalPlacement.Scale;
            if (scale == value)
                return;
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>The rotation in degrees about x, y and z, which is read back as angles from 0 to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Rotations.ToEuler(LocalRotation);
        set => LocalRotation = Rotations.FromEuler(value);
    }

    public Vector3 Position
    {
        get => table is null ? WorldMatrix.Translation : table.GetWorldMatrix(TableRow).Translation;
        set => LocalPosition = parent is null ? value : parent.ToLocalPoint(value, LocalPosition);
    }

    public Quaternion Rotation
    {
        get
        {
            var rotation = LocalRotation;
            for (var above = parent; above is not null; above = above.parent)
                if (!above.LocalRotation.IsIdentity)
                    rotation = above.LocalRotation * rotation;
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
                return LocalScale;
            var unturned = WorldMatrix * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Rotation));
            return new Vector3(unturned.M11, unturned.M22, unturned.M33);
        }
    }

    /// <summary>The direction to the object's right. Setting it turns the object so that its right side points there.</summary>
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
        set => Rotation = Rotations.LookAlong(value, Vector3.UnitY);
    }

    /// <summary>The matrix that converts points from this object's own space to the world.</summary>
    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (table is not null)
                return table.GetWorldMatrix(TableRow);
            UpdateLocalPosition();
            placementOutsideTable.CalculateWorldMatrix(parent?.WorldMatrix ?? Matrix4x4.Identity, out var world);
            return world;
        }
    }

    /// <summary>The object's place among its siblings, counted from 0.</summary>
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
            ref var siblings = ref GetSiblings();
            siblings.Remove(this);
            var next = siblings.First;
            for (var i = 0; i < value && next is not null; i++)
                next = next.NextSibling;
            siblings.InsertBefore(this, next);
            OnSiblingOrderChanged();
        }
    }

    // Only top objects know their scene; null for templates and for all objects that have a parent.
    internal Scene? SceneIfRoot { get; private set; }

    /// <summary>A number that grows in drawing order over all scenes; only for objects in a scene.</summary>
    internal long HierarchyOrder
    {
        get => table!.GetHierarchyOrder(TableRow);
        set => table!.GetHierarchyOrder(TableRow) = value;
    }

    /// <summary>The last of all objects below this one in the hierarchy, or itself if there are none.</summary>
    internal Transform LastDescendant
    {
        get
        {
            var last = this;
            while (last.children.Last is { } below)
                last = below;
            return last;
        }
    }

    internal bool IsDetachedForGood { get; private set; }

    /// <summary>Its row in <see cref="Runtime.Transforms"/> while it stands in a scene.</summary>
    internal int TableRow { get; private set; } = TransformTable.NoRow;

    // Whether this may be a RectTransform. Other transforms skip the virtual calls that only matter for rectangles, which saves time with thousands of bullets.
    private bool MayBeRectTransform => table is null || table.IsRectTransform(TableRow);

    private ref Placement LocalPlacement => ref (table is null ? ref placementOutsideTable : ref table.GetLocalPlacement(TableRow));

    public void SetParent(Transform? newParent, bool keepWorld = true)
    {
        if (newParent == parent)
            return;
        for (var above = newParent; above is not null; above = above.parent)
            if (above == this)
                throw new ArgumentException($"'{Name}' cannot stand below itself.", nameof(newParent));
        Scene? newScene = null;
        if (newParent is null)
            newScene = SceneObject.Scene ?? (SceneObject.ActiveInHierarchy ? Runtime.Current.Scenes.ActiveScene : null);
        Reparent(newParent, newScene, keepWorld);
    }

    public void MoveToLastSibling()
    {
        if (NextSibling is null)
            return;
        ref var siblings = ref GetSiblings();
        siblings.Remove(this);
        siblings.InsertBefore(this, null);
        OnSiblingOrderChanged();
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
    public Transform? FindDescendant(string name)
    {
        for (var child = children.First; child is not null; child = child.NextSibling)
        {
            if (child.IsDestroyed)
                continue;
            if (child.Name == name)
                return child;
            if (child.FindDescendant(name) is { } found)
                return found;
        }

        return null;
    }

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 ToWorldVector(Vector3 local) => Vector3.TransformNormal(local, WorldMatrix);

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
    public void Rotate(Vector3 degrees) => LocalRotation = Quaternion.Normalize(LocalRotation * Rotations.FromEuler(degrees));

    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Rotations.AboutAxis(axis, degrees);
        var position = point + Vector3.Transform(Position - point, turn);
        SetPositionAndRotation(position, Quaternion.Normalize(turn * Rotation));
    }

    internal bool AreParentsActive()
    {
        for (var above = parent; above is not null; above = above.parent)
            if (!above.SceneObject.ActiveSelf)
                return false;
        return true;
    }

    internal void Reparent(Transform? newParent, Scene? newScene, bool keepWorld)
    {
        // If neither the old nor the new parent is turned or scaled, as with the roots of pools, rotation and scale stay as they are.
        var isTurned = keepWorld && !(IsTranslationOnly(parent) && IsTranslationOnly(newParent));
        var position = keepWorld ? Position : default;
        var (rotation, scale) = isTurned ? (Rotation, WorldScale) : default;
        parent?.OnChildrenChanged();
        if (parent is not null || SceneIfRoot is not null)
            GetSiblings().Remove(this);
        parent = newParent;
        SceneIfRoot = newParent is null ? newScene : null;
        if (parent is not null || SceneIfRoot is not null)
            GetSiblings().InsertBefore(this, null);
        EnterOrMoveInTable();
        OnHierarchyPositionChanged();
        OnParentChanged();
        if (isTurned)
        {
            Rotation = rotation;
            LocalScale = ToLocalScale(scale);
        }

        if (keepWorld)
            Position = position;

        MarkMoved();
        parent?.OnChildrenChanged();
        ObjectActivation.RefreshActiveState(SceneObject);
        if (!IsInScene)
            LeaveTable();
    }

    internal void DetachForGood()
    {
        if (parent is not null || SceneIfRoot is not null)
            GetSiblings().Remove(this);
        parent = null;
        SceneIfRoot = null;
        LeaveTable();
        MarkDetached();
    }

    /// <summary>Copies the placement of a clone's source.</summary>
    internal virtual void CopyPlacement(Transform source) => placementOutsideTable = source.LocalPlacement;

    /// <summary>Called when a child was added, removed, switched on or off, or moved among the others.</summary>
    internal virtual void OnChildrenChanged() { }

    // Adds a child without telling any component, for trees that are being built outside of all scenes.
    internal void AddChildSilently(Transform child)
    {
        child.parent = this;
        children.InsertBefore(child, null);
    }

    // Puts a top object into its scene without telling any component, so that all top objects are there before the first call.
    internal void EnterSceneSilently(Scene scene)
    {
        SceneIfRoot = scene;
        scene.Children.InsertBefore(this, null);
        EnterTable(Runtime.Current.Transforms);
        OnSiblingOrderChanged();
    }

    internal void MarkMoved() => table?.MarkMoved(TableRow);

    /// <summary>Asks for the memory of the table in advance, see <see cref="Component.PrefetchMemory"/>.</summary>
    internal void PrefetchTable() => Prefetch.At(ref table);

    /// <summary>Works out a local position that depends on the parent's rectangle.</summary>
    internal virtual void UpdateLocalPosition() { }

    private protected void SetLocalXY(Vector2 position)
    {
        ref var place = ref LocalPlacement.Position;
        place = new Vector3(position, place.Z);
    }

    private protected virtual void OnLocalPositionSet(Vector3 value) { }

    private protected virtual void OnParentChanged() { }

    private bool IsInScene => SceneIfRoot is not null || parent?.table is not null;

    private void EnterOrMoveInTable()
    {
        if (table is not null)
            table.SetParent(TableRow, parent?.TableRow ?? TransformTable.NoRow);
        else if (IsInScene)
            EnterTable(Runtime.Current.Transforms);
    }

    private void EnterTable(TransformTable entered)
    {
        TableRow = entered.Add(placementOutsideTable, parent?.TableRow ?? TransformTable.NoRow, this as RectTransform);
        table = entered;
        for (var child = children.First; child is not null; child = child.NextSibling)
            child.EnterTable(entered);
    }

    private void LeaveTable()
    {
        if (table is null)
            return;
        foreach (var component in SceneObject.Components)
            component.OnHierarchyChanged();
        for (var child = children.First; child is not null; child = child.NextSibling)
            child.LeaveTable();
        placementOutsideTable = LocalPlacement;
        table.Remove(TableRow);
        table = null;
        TableRow = TransformTable.NoRow;
    }

    // Converts a position in the world to the object's own space. On an axis with a scale of 0 there is no answer, so the value of "kept" is used.
    private Vector3 ToLocalPoint(Vector3 point, Vector3 kept)
    {
        var matrix = WorldMatrix;

        if (IsTranslationOnly(matrix))
            return point - matrix.Translation;
        if (Matrix4x4.Invert(matrix, out var inverse) && MathF.Abs(matrix.GetDeterminant()) > 1e-12f)
            return Vector3.Transform(point, inverse);
        var offset = point - matrix.Translation;
        return new Vector3(
            ProjectOnAxis(new Vector3(matrix.M11, matrix.M12, matrix.M13), offset, kept.X),
            ProjectOnAxis(new Vector3(matrix.M21, matrix.M22, matrix.M23), offset, kept.Y),
            ProjectOnAxis(new Vector3(matrix.M31, matrix.M32, matrix.M33), offset, kept.Z));
    }

    private static bool IsTranslationOnly(Transform? place) => place is null || IsTranslationOnly(place.WorldMatrix);

    private static bool IsTranslationOnly(in Matrix4x4 world) => world.X == Vector4.UnitX && world.Y == Vector4.UnitY && world.Z == Vector4.UnitZ;

    private static float ProjectOnAxis(Vector3 axis, Vector3 offset, float kept)
    {
        var length = axis.LengthSquared();
        return length < 1e-12f ? kept : Vector3.Dot(offset, axis) / length;
    }

    private Vector3 ToLocalScale(Vector3 worldScale)
    {
        var above = parent?.WorldScale ?? Vector3.One;
        return new Vector3(
            ToLocalScale(above.X, worldScale.X, LocalScale.X),
            ToLocalScale(above.Y, worldScale.Y, LocalScale.Y),
            ToLocalScale(above.Z, worldScale.Z, LocalScale.Z));
    }

    // If the old or the new parent is hidden by a scale of 0, the local scale is kept.
    private static float ToLocalScale(float above, float world, float kept) => above == 0 || world == 0 ? kept : world / above;

    private ref TransformList GetSiblings()
    {
        if (parent is not null)
            return ref parent.children;
        if (SceneIfRoot is not null)
            return ref SceneIfRoot.Children;
        throw new InvalidOperationException($"'{Name}' has no siblings, because it has no parent and is in no scene.");
    }

    private void MarkDetached()
    {
        IsDetachedForGood = true;
        for (var child = children.First; child is not null; child = child.NextSibling)
            child.MarkDetached();
    }

    private void OnSiblingOrderChanged()
    {
        OnHierarchyPositionChanged();
        parent?.OnChildrenChanged();
    }

    private void OnHierarchyPositionChanged()
    {
        if (!IsInScene)
            return;
        Runtime.Current.Scenes.HierarchyNumbering.NumberSubtree(this);
        NotifyHierarchyChanged();
    }

    private void NotifyHierarchyChanged()
    {
        foreach (var component in SceneObject.Components)
            component.OnHierarchyChanged();
        for (var child = children.First; child is not null; child = child.NextSibling)
            child.NotifyHierarchyChanged();
    }
}
