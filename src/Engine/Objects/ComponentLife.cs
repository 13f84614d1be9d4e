namespace Pavik.Engine;

/// <summary>Moves a component through created, enabled, disabled and destroyed, each call guarded and told once.</summary>
internal static class ComponentLife
{
    public static void Activate(Component component)
    {
        if (component.IsDestroyed || !component.SceneObject.ActiveInHierarchy)
            return;
        if ((component.State & ComponentState.Created) == 0)
        {
            component.State |= ComponentState.Created;
            if (component.Type.Has(ComponentCalls.Created))
                Guard(component, static target => target.OnCreated());
        }

        // The created call may have switched the component or its object off again.
        if (component.IsRunning || component.IsDestroyed || !component.Enabled || !component.SceneObject.ActiveInHierarchy)
            return;
        component.State |= ComponentState.Running | ComponentState.InWorld;
        Runtime.Current.Calls.Add(component);
        component.EnterWorld();
        if (component.Type.Has(ComponentCalls.Enabled))
            Guard(component, static target => target.OnEnabled());
    }

    public static void Deactivate(Component component)
    {
        if (!component.IsRunning)
            return;
        component.State &= ~ComponentState.Running;
        Withdraw(component);
        if (component.Type.Has(ComponentCalls.Disabled))
            Guard(component, static target => target.OnDisabled());
    }

    /// <summary>Takes the component out of every list that the frame walks, before any call tells it so.</summary>
    public static void Withdraw(Component component)
    {
        if ((component.State & ComponentState.InWorld) == 0)
            return;
        component.State &= ~ComponentState.InWorld;
        Runtime.Current.Calls.Remove(component);
        component.LeaveWorld();
    }

    public static void Destroy(Component component)
    {
        if (component.Type.Has(ComponentCalls.Destroyed) && (component.State & ComponentState.Created) != 0)
            Guard(component, static target => target.OnDestroyed());
        component.State = ComponentState.None;
    }

    /// <summary>An exception in a component's call is logged with its place and stops nothing else.</summary>
    public static void Guard(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, component.ToString());
        }
    }
}
