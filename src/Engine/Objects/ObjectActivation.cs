namespace Pavik.Engine;

/// <summary>Updates which objects are active after one was switched on or off or got another parent, and calls their components.</summary>
internal static class ObjectActivation
{
    // The objects whose components must still be told that they were switched. This is used like a stack:
    // if such a call switches further objects, these are added on top and told first.
    private static readonly List<SceneObject> ChangedObjects = [];

    public static void RefreshActiveState(SceneObject root)
    {
        var parent = root.Transform.Parent;
        var active = root.ActiveSelf && !root.IsDestroyed
            && (parent?.SceneObject.ActiveInHierarchy ?? root.Transform.SceneIfRoot is not null);
        if (active == root.ActiveInHierarchy)
            return;
        var start = ChangedObjects.Count;
        SetActiveRecursively(root, active);
        UpdateComponentsOfChangedObjects(start, active);
    }

    /// <summary>Activates the top objects of a new scene. All of them are active before the first call runs, so that they can find each other.</summary>
    public static void ActivateRoots(IReadOnlyList<SceneObject> roots)
    {
        var start = ChangedObjects.Count;
        foreach (var root in roots)
            if (root.ActiveSelf)
                SetActiveRecursively(root, active: true);
        UpdateComponentsOfChangedObjects(start, active: true);
    }

    private static void UpdateComponentsOfChangedObjects(int start, bool active)
    {
        var end = ChangedObjects.Count;
        for (var i = start; i < end; i++)
            ActivateOrDeactivateComponents(ChangedObjects[i], active);
        ChangedObjects.RemoveRange(start, end - start);
    }

    private static void SetActiveRecursively(SceneObject root, bool active)
    {
        root.ActiveInHierarchy = active;
        ChangedObjects.Add(root);
        if (active && root.Transform is RectTransform { LayoutNode: { } layout })
            Runtime.Current.LayoutQueue.Add(layout);
        for (var child = root.Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.SceneObject.ActiveSelf && !child.SceneObject.IsDestroyed && child.SceneObject.ActiveInHierarchy != active)
                SetActiveRecursively(child.SceneObject, active);
    }

    private static void ActivateOrDeactivateComponents(SceneObject changed, bool active)
    {
        for (var i = 0; i < changed.Components.Length; i++)
        {
            if (changed.ActiveInHierarchy != active)
                return;
            var component = changed.Components[i];
            if (active)
            {
                ComponentLifecycle.Activate(component);
            }
            else
            {
                RoutineRunner.StopRoutines(component);
                ComponentLifecycle.Deactivate(component);
            }
        }
    }
}
