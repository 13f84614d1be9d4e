namespace Pavik.Engine;

/// <summary>Calls the methods of a component's life, from OnCreated to OnDestroyed. An exception in one of them is logged and stops nothing else.</summary>
internal static class ComponentLifecycle
{
    public static void Activate(Component component)
    {
        if (component.IsDestroyed || !component.SceneObject.ActiveInHierarchy)
            return;
        if ((component.State & ComponentState.Created) == 0)
        {
            component.State |= ComponentState.Created;
            if (component.Type.Overrides(ComponentCalls.Created))
                CallSafely(component, static target => target.OnCreated());
        }

        // OnCreated may have switched the component or its object off again.
        if (component.IsRunning || component.IsDestroyed || !component.Enabled || !component.SceneObject.ActiveInHierarchy)
            return;
        component.State |= ComponentState.Running | ComponentState.Registered;
        Runtime.Current.CallLists.Add(component);
        component.RegisterWithEngine();
        if (component.Type.Overrides(ComponentCalls.Enabled))
            CallSafely(component, static target => target.OnEnabled());
    }

    public static void Deactivate(Component component)
    {
        if (!component.IsRunning)
            return;
        component.State &= ~ComponentState.Running;
        Unregister(component);
        if (component.Type.Overrides(ComponentCalls.Disabled))
            CallSafely(component, static target => target.OnDisabled());
    }

    /// <summary>Removes the component from all lists that the engine goes through in each frame. OnDisabled is only called afterwards.</summary>
    public static void Unregister(Component component)
    {
        if ((component.State & ComponentState.Registered) == 0)
            return;
        component.State &= ~ComponentState.Registered;
        Runtime.Current.CallLists.Remove(component);
        component.UnregisterFromEngine();
    }

    public static void Destroy(Component component)
    {
        if (component.Type.Overrides(ComponentCalls.Destroyed) && (component.State & ComponentState.Created) != 0)
            CallSafely(component, static target => target.OnDestroyed());
        component.State = ComponentState.None;
    }

    /// <summary>Calls a method of a component. An exception in it is logged with its place, and stops nothing else.</summary>
    public static void CallSafely(Component component, Action<Component> call)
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
