namespace Pavik.Engine;

/// <summary>Copies an object tree in two passes: first all objects and components, then their values, so that references find their copies.</summary>
internal static class ObjectCloner
{
    private static int lastStamp;

    public static SceneObject Clone(SceneObject source, Transform? parent, bool keepWorld, (Vector3 Position, Quaternion Rotation)? placement)
    {
        var copy = CloneDetached(source);

        // Sets the copy's position before the copy enters the scene, because its components are then called at once and may read the position.
        if (placement is { } place)
            copy.Transform.SetPositionAndRotation(place.Position, place.Rotation);
        if (parent is null)
            copy.Transform.MoveTo(null, Runtime.Current.Scenes.Active, keepWorld: false);
        else
            copy.Transform.MoveTo(parent, null, keepWorld || placement is not null);
        return copy;
    }

    /// <summary>Makes a copy that does not belong to a scene yet.</summary>
    public static SceneObject CloneDetached(SceneObject source)
    {
        var stamp = ++lastStamp;
        var copy = CopyObjects(source, stamp);
        CopyValues(source, stamp);
        Unpair(source, stamp);
        return copy;
    }

    private static SceneObject CopyObjects(SceneObject source, int stamp)
    {
        var copy = SceneObject.NewDetached(source.Name, source.Transform is RectTransform, source.Tag, source.Layer, source.ActiveSelf);
        Pair(source, copy, stamp);
        copy.Transform.CopyPlacement(source.Transform);
        foreach (var component in source.Components)
        {
            if (component is Transform)
            {
                Pair(component, copy.Transform, stamp);
                continue;
            }

            if (component.IsDestroyed && !source.IsDestroyed)
                continue;
            var twin = component.Type.Create();
            twin.State = component.Enabled ? ComponentState.Enabled : ComponentState.None;
            copy.Attach(twin);
            Pair(component, twin, stamp);
        }

        for (var child = source.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (!child.IsDestroyed)
                copy.Transform.AdoptSilently(CopyObjects(child.SceneObject, stamp).Transform);
        return copy;
    }

    private static void CopyValues(SceneObject source, int stamp)
    {
        foreach (var component in source.Components)
        {
            if (component.TwinStamp != stamp || component is Transform)
                continue;
            // Set again for every component: copying runs the constructors of records, and one of them may clone something itself, which changes the stamp.
            CloneValues.Stamp = stamp;
            component.Type.Copier.Copy(component, component.Twin!);
        }

        for (var child = source.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.TwinStamp == stamp)
                CopyValues(child.SceneObject, stamp);
    }

    // Clears the references to the copies; otherwise a template would keep its last clone in memory.
    private static void Unpair(SceneObject source, int stamp)
    {
        source.Twin = null;
        foreach (var component in source.Components)
            component.Twin = null;
        for (var child = source.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.TwinStamp == stamp)
                Unpair(child.SceneObject, stamp);
    }

    private static void Pair(EngineObject source, EngineObject copy, int stamp)
    {
        source.Twin = copy;
        source.TwinStamp = stamp;
    }
}
