/*
 * Sorts added components by the engine calls their class overrides, so that the per-frame passes
 * skip classes that ignore them. Frame, late-frame and fixed-step calls run by frame order and
 * keep a component's slot in the component itself; GUI and rare calls use plain lists. Add and
 * Remove must be paired, because the plain lists do not check for duplicates. Each of the three
 * ordered passes first starts newly added components, so OnStarted comes before a component's
 * first such call.
 */
namespace Pavik.Engine;

/// <summary>Lists the running components for each engine call, such as OnFrame. A component is only in the lists of calls that its class overrides.</summary>
internal sealed class ComponentCallLists
{
    private readonly OrderedCallLists frameCalls = new(
        static component => component.OnFrame(),
        static component => component.FrameCallIndex,
        static (component, slot) => component.FrameCallIndex = slot);

    private readonly OrderedCallLists lateFrameCalls = new(
        static component => component.OnLateFrame(),
        static component => component.LateFrameCallIndex,
        static (component, slot) => component.LateFrameCallIndex = slot);

    private readonly OrderedCallLists fixedStepCalls = new(
        static component => component.OnFixedStep(),
        static component => component.FixedStepCallIndex,
        static (component, slot) => component.FixedStepCallIndex = slot);

    /// <summary>
    /// Holds the components for focus, pause and quit together; Notify picks those that override
    /// the call at hand.
    /// </summary>
    private readonly List<Component> rarelyCalledComponents = [];
    private readonly List<Component> guiComponents = [];
    private readonly List<Component> guiSnapshot = [];
    private readonly List<Component> componentsToStart = [];

    public void Add(Component component)
    {
        var type = component.Type;
        if (type.OverriddenCalls == ComponentCalls.None)
            return;
        if (type.Overrides(ComponentCalls.Frame))
            frameCalls.Add(component);
        if (type.Overrides(ComponentCalls.LateFrame))
            lateFrameCalls.Add(component);
        if (type.Overrides(ComponentCalls.FixedStep))
            fixedStepCalls.Add(component);
        if (type.Overrides(ComponentCalls.FocusChanged | ComponentCalls.PauseChanged | ComponentCalls.Quitting))
            rarelyCalledComponents.Add(component);
        if (type.Overrides(ComponentCalls.Gui))
            guiComponents.Add(component);
        // No list is kept for this call; adding the component only queues a size check of its
        // rect.
        if (type.Overrides(ComponentCalls.RectResized) && component.Transform is RectTransform rect)
            Runtime.Current.LayoutQueue.QueueSizeCheck(rect);
        // Started limits OnStarted to one call per component; StartQueued prevents a second entry
        // when a component goes off and on again before its start.
        if (type.Overrides(ComponentCalls.Started) && (component.State & (ComponentState.Started | ComponentState.StartQueued)) == 0)
        {
            component.State |= ComponentState.StartQueued;
            componentsToStart.Add(component);
        }
    }

    /// <summary>
    /// A queued start stays in componentsToStart; StartNewComponents skips it if the component is
    /// still off by then.
    /// </summary>
    public void Remove(Component component)
    {
        var type = component.Type;
        if (type.OverriddenCalls == ComponentCalls.None)
            return;
        if (type.Overrides(ComponentCalls.Frame))
            frameCalls.Remove(component);
        if (type.Overrides(ComponentCalls.LateFrame))
            lateFrameCalls.Remove(component);
        if (type.Overrides(ComponentCalls.FixedStep))
            fixedStepCalls.Remove(component);
        if (type.Overrides(ComponentCalls.FocusChanged | ComponentCalls.PauseChanged | ComponentCalls.Quitting))
            rarelyCalledComponents.Remove(component);
        if (type.Overrides(ComponentCalls.Gui))
            guiComponents.Remove(component);
    }

    public void RunFixedStep()
    {
        StartNewComponents();
        fixedStepCalls.Run();
    }

    public void RunFrame()
    {
        StartNewComponents();
        frameCalls.Run();
    }

    public void RunLateFrame()
    {
        StartNewComponents();
        lateFrameCalls.Run();
    }

    public void RunGui(GuiSystem gui)
    {
        // Loops over a copy, because OnGui may switch other components on or off, which changes the list.
        guiSnapshot.AddRange(guiComponents);
        foreach (var component in guiSnapshot)
        {
            // An OnGui call earlier in this loop may have switched off or destroyed this
            // component.
            if (!component.IsRunning || component.IsDestroyed)
                continue;
            gui.BeginComponent(component);
            ComponentLifecycle.CallSafely(component, static target => target.OnGui());
        }

        guiSnapshot.Clear();
    }

    /// <summary>Calls <see cref="Component.OnStarted"/> for newly enabled components. One that is off again by now gets the call when next enabled.</summary>
    public void StartNewComponents()
    {
        // Count is read anew in each round, so components that an OnStarted call enables are
        // started in this same loop; a foreach would throw when the list grows.
        for (var i = 0; i < componentsToStart.Count; i++)
        {
            var component = componentsToStart[i];
            // Cleared before the check, so that a component that is off now can be queued again by
            // its next Add.
            component.State &= ~ComponentState.StartQueued;
            if (!component.IsRunning || component.IsDestroyed)
                continue;
            // Set before the call, so that OnStarted is not repeated even if it throws.
            component.State |= ComponentState.Started;
            ComponentLifecycle.CallSafely(component, static target => target.OnStarted());
        }

        componentsToStart.Clear();
    }

    /// <summary>Calls all components that handle a rare event of the whole program, such as a change of the focus.</summary>
    public void Notify(ComponentCalls call, Action<Component> tell)
    {
        // Loops over a copy, because a handler may switch components on or off and so change the
        // list.
        foreach (var component in rarelyCalledComponents.ToArray())
            if (component.Type.Overrides(call) && component.IsRunning && !component.IsDestroyed)
                ComponentLifecycle.CallSafely(component, tell);
    }
}
