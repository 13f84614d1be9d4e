namespace Pavik.Engine;

/// <summary>Destroys objects and components. They count as destroyed at once; their last calls and their removal follow at the end of the frame.</summary>
internal sealed class ObjectDestruction
{
    private readonly List<SceneObject> objects = [];
    private readonly List<Component> components = [];
    private readonly List<(SceneObject Target, double Due)> delayedTargets = [];

    public void Destroy(SceneObject target, float delay)
    {
        if (target.IsDestroyed)
            return;
        if (delay > 0)
        {
            delayedTargets.Add((target, Time.PreciseNow + delay - Clock.TimeTolerance));
            return;
        }

        Leave(target);
        objects.Add(target);
    }

    public void DestroyNow(SceneObject target)
    {
        if (target.Transform.IsDetachedForGood)
            return;
        Leave(target);
        FinishDestruction(target);
    }

    public void Destroy(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (component is Transform)
            throw new InvalidOperationException($"'{component.Name}' cannot lose its transform; destroy the object.");
        component.NotifyLayoutOfChange();
        MarkDestroyed(component);
        components.Add(component);
    }

    public void EndFrame()
    {
        for (var i = delayedTargets.Count - 1; i >= 0; i--)
        {
            if (delayedTargets[i].Due > Time.PreciseNow)
                continue;
            var target = delayedTargets[i].Target;
            delayedTargets.RemoveAt(i);
            Destroy(target, 0);
        }

        // Loops by index, because the calls may destroy more components and objects, which are then added to these lists.
        for (var i = 0; i < components.Count; i++)
            TakeOff(components[i]);
        components.Clear();
        for (var i = 0; i < objects.Count; i++)
            FinishDestruction(objects[i]);
        objects.Clear();
        for (var i = 0; i < components.Count; i++)
            TakeOff(components[i]);
        components.Clear();
    }

    private static void Leave(SceneObject target)
    {
        MarkDestroyed(target);
        target.Transform.Parent?.OnChildrenChanged();
    }

    private static void MarkDestroyed(SceneObject target)
    {
        target.IsDestroyed = true;
        foreach (var component in target.Components)
            MarkDestroyed(component);
        for (var child = target.Transform.FirstChild; child is not null; child = child.NextSibling)
            MarkDestroyed(child.SceneObject);
    }

    private static void MarkDestroyed(Component component)
    {
        component.IsDestroyed = true;
        RoutineRunner.StopRoutines(component);
        ComponentLifecycle.Unregister(component);
    }

    private static void TakeOff(Component component)
    {
        ComponentLifecycle.Deactivate(component);
        ComponentLifecycle.Destroy(component);
        component.SceneObject.Detach(component);
    }

    private static void FinishDestruction(SceneObject target)
    {
        if (target.Transform.IsDetachedForGood)
            return;
        End(target, disable: true);
        End(target, disable: false);
        target.Transform.DetachForGood();
    }

    private static void End(SceneObject target, bool disable)
    {
        for (var i = 0; i < target.Components.Length; i++)
        {
            var component = target.Components[i];
            if (disable)
                ComponentLifecycle.Deactivate(component);
            else
                ComponentLifecycle.Destroy(component);
        }

        if (!disable)
            target.ActiveInHierarchy = false;
        for (var child = target.Transform.FirstChild; child is not null; child = child.NextSibling)
            End(child.SceneObject, disable);
    }
}
