namespace Pavik.Engine;

/// <summary>Copies an object tree in two passes: first all objects and components, then their values, so that references find their copies.</summary>
internal static class ObjectCloner
{
    private static int lastCloneStamp;

    public static SceneObject Clone(SceneObject source, Transform? parent, bool keepWorld, (Vector3 Position, Quaternion Rotation)? placement)
    {
        var copy = CloneDetached(source);

        // Sets the copy's position before the copy enters the scene, because its components are then called at once and may read the position.
        if (placement is { } place)
            copy.Transform.SetPositionAndRotation(place.Position, place.Rotation);
        if (parent is null)
            copy.Transform.Reparent(null, Runtime.Current.Scenes.ActiveScene, keepWorld: false);
        else
            copy.Transform.Reparent(parent, null, keepWorld || placement is not null);
        return copy;
    }

    /// <summary>Makes a copy that does not belong to a scene yet.</summary>
    public static SceneObject CloneDetached(SceneObject source)
    {
        var stamp = ++lastCloneStamp;
        var copy = CopyObjects(source, stamp);
        CopyValues(source, stamp);
        UnlinkClones(source, stamp);
        return copy;
    }

    private static SceneObject CopyObjects(SceneObject source, int stamp)
    {
        var copy = SceneObject.CreateDetached(source.Name, source.Transform is RectTransform, source.Tag, source.Layer, source.ActiveSelf);
        LinkClone(source, copy, stamp);
        copy.Transform.CopyPlacement(source.Transform);
        foreach (var component in source.Components)
        {
            if (component is Transform)
            {
                LinkClone(component, copy.Transform, stamp);
                continue;
            }

            if (component.IsDestroyed && !source.IsDestroyed)
                continue;
            var twin = component.Type.Create();
            twin.State = component.Enabled ? ComponentState.Enabled : ComponentState.None;
            copy.AttachComponent(twin);
            LinkClone(component, twin, stamp);
        }

        for (var child = source.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (!child.IsDestroyed)
                copy.Transform.AddChildSilently(CopyObjects(child.SceneObject, stamp).Transform);
        return copy;
    }

    private static void CopyValues(SceneObject source, int stamp)
    {
        foreach (var component in source.Components)
        {
            if (component.CurrentCloneStamp != stamp || component is Transform)
                continue;
            // Set again for every component: copying runs the constructors of records, and one of them may clone something itself, which changes the stamp.
            CloneValueCopier.CurrentCloneStamp = stamp;
            component.Type.Copier.Copy(component, component.CurrentClone!);
        }

        for (var child = source.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.CurrentCloneStamp == stamp)
                CopyValues(child.SceneObject, stamp);
    }

    // Clears the references to the copies; otherwise a template would keep its last clone in memory.
    private static void UnlinkClones(SceneObject source, int stamp)
    {
        source.CurrentClone = null;
        foreach (var component in source.Components)
            component.CurrentClone = null;
        for (var child = source.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.CurrentCloneStamp == stamp)
                UnlinkClones(child.SceneObject, stamp);
    }

    private static void LinkClone(EngineObject source, EngineObject copy, int stamp)
    {
        source.CurrentClone = copy;
        source.CurrentCloneStamp = stamp;
    }
}
