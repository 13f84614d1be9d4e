/*
 * Splits destruction into marking and finishing. Both Destroy overloads mark their target and
 * queue it for EndFrame, while DestroyNow marks and finishes in one call; a delayed object waits
 * unmarked in a list of its own until EndFrame finds it due. Finishing deactivates components
 * before it destroys them, then detaches the single component or the whole tree. IsDestroyed keeps
 * a target from being queued for removal twice, and a tree that is already detached is not
 * finished again.
 */
namespace Pavik.Engine;

/// <summary>Destroys objects and components. They count as destroyed at once; their last calls and their removal follow at the end of the frame.</summary>
internal sealed class ObjectDestruction
{
    private readonly List<SceneObject> destroyedObjects = [];
    private readonly List<Component> destroyedComponents = [];
    private readonly List<(SceneObject Target, double Due)> delayedTargets = [];

    public void Destroy(SceneObject target, float delay)
    {
        if (target.IsDestroyed)
            return;
        if (delay > 0)
        {
            // With a delay of 2 at second 10, the target is due at 12 minus the tolerance. If it
            // is destroyed earlier, the entry stays and has no effect when due.
            delayedTargets.Add((target, Time.PreciseScaledSeconds + delay - Clock.TimeTolerance));
            return;
        }

        MarkDestroyedAndNotifyParent(target);
        destroyedObjects.Add(target);
    }

    public void DestroyNow(SceneObject target)
    {
        // Tests for detachment instead of IsDestroyed, so that a target already queued by Destroy
        // can still be finished now.
        if (target.Transform.IsDetachedForGood)
            return;
        MarkDestroyedAndNotifyParent(target);
        FinishDestruction(target);
    }

    public void Destroy(Component component)
    {
        // Also true for the components of a destroyed object, which are marked and finished with
        // its tree.
        if (component.IsDestroyed)
            return;
        if (component is Transform)
            throw new InvalidOperationException($"'{component.Name}' cannot lose its transform; destroy the object.");
        component.NotifyLayoutOfChange();
        MarkDestroyed(component);
        destroyedComponents.Add(component);
    }

    public void EndFrame()
    {
        // Runs backwards, so that RemoveAt does not shift entries still to be visited. Due targets
        // join destroyedObjects here and are finished in this same call.
        for (var i = delayedTargets.Count - 1; i >= 0; i--)
        {
            if (delayedTargets[i].Due > Time.PreciseScaledSeconds)
                continue;
            var target = delayedTargets[i].Target;
            delayedTargets.RemoveAt(i);
            Destroy(target, 0);
        }

        // Loops by index, because the calls may destroy more components and objects, which are then added to these lists.
        for (var i = 0; i < destroyedComponents.Count; i++)
            RemoveComponent(destroyedComponents[i]);
        destroyedComponents.Clear();
        for (var i = 0; i < destroyedObjects.Count; i++)
            FinishDestruction(destroyedObjects[i]);
        destroyedObjects.Clear();
        // Finishing the objects may have destroyed more components. An object destroyed during
        // this last pass stays queued until the next EndFrame.
        for (var i = 0; i < destroyedComponents.Count; i++)
            RemoveComponent(destroyedComponents[i]);
        destroyedComponents.Clear();
    }

    private static void MarkDestroyedAndNotifyParent(SceneObject target)
    {
        // Marks first, so that the parent hears of the change when the target already counts as
        // destroyed.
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

    private static void RemoveComponent(Component component)
    {
        ComponentLifecycle.Deactivate(component);
        ComponentLifecycle.Destroy(component);
        component.SceneObject.DetachComponent(component);
    }

    private static void FinishDestruction(SceneObject target)
    {
        if (target.Transform.IsDetachedForGood)
            return;
        // Two passes over the tree: children are deactivated too before the first component is
        // destroyed.
        DeactivateOrDestroyComponents(target, disable: true);
        DeactivateOrDestroyComponents(target, disable: false);
        target.Transform.DetachForGood();
    }

    private static void DeactivateOrDestroyComponents(SceneObject target, bool disable)
    {
        for (var i = 0; i < target.Components.Length; i++)
        {
            var component = target.Components[i];
            if (disable)
                ComponentLifecycle.Deactivate(component);
            else
                ComponentLifecycle.Destroy(component);
        }

        // Stays unchanged through the whole deactivation pass.
        if (!disable)
            target.ActiveInHierarchy = false;
        for (var child = target.Transform.FirstChild; child is not null; child = child.NextSibling)
            DeactivateOrDestroyComponents(child.SceneObject, disable);
    }
}
