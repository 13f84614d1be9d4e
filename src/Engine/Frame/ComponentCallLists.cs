namespace Pavik.Engine;

/// <summary>Lists the running components for each engine call, such as OnFrame. A component is only in the lists of calls that its class overrides.</summary>
internal sealed class ComponentCallLists
{
    private readonly OrderedCallLists frame = new(
        static component => component.OnFrame(),
        static component => component.FrameCallIndex,
        static (component, slot) => component.FrameCallIndex = slot);

    private readonly OrderedCallLists lateFrame = new(
        static component => component.OnLateFrame(),
        static component => component.LateFrameCallIndex,
        static (component, slot) => component.LateFrameCallIndex = slot);

    private readonly OrderedCallLists fixedStep = new(
        static component => component.OnFixedStep(),
        static component => component.FixedStepCallIndex,
        static (component, slot) => component.FixedStepCallIndex = slot);

    private readonly List<Component> rarelyCalled = [];
    private readonly List<Component> guiComponents = [];
    private readonly List<Component> guiSnapshot = [];
    private readonly List<Component> componentsToStart = [];

    public void Add(Component component)
    {
        var type = component.Type;
        if (type.Calls == ComponentCalls.None)
            return;
        if (type.Has(ComponentCalls.Frame))
            frame.Add(component);
        if (type.Has(ComponentCalls.LateFrame))
            lateFrame.Add(component);
        if (type.Has(ComponentCalls.FixedStep))
            fixedStep.Add(component);
        if (type.Has(ComponentCalls.FocusChanged | ComponentCalls.PauseChanged | ComponentCalls.Quitting))
            rarelyCalled.Add(component);
        if (type.Has(ComponentCalls.Gui))
            guiComponents.Add(component);
        if (type.Has(ComponentCalls.RectResized) && component.Transform is RectTransform rect)
            Runtime.Current.Layout.QueueSizeCheck(rect);
        if (type.Has(ComponentCalls.Started) && (component.State & (ComponentState.Started | ComponentState.StartQueued)) == 0)
        {
            component.State |= ComponentState.StartQueued;
            componentsToStart.Add(component);
        }
    }

    public void Remove(Component component)
    {
        var type = component.Type;
        if (type.Calls == ComponentCalls.None)
            return;
        if (type.Has(ComponentCalls.Frame))
            frame.Remove(component);
        if (type.Has(ComponentCalls.LateFrame))
            lateFrame.Remove(component);
        if (type.Has(ComponentCalls.FixedStep))
            fixedStep.Remove(component);
        if (type.Has(ComponentCalls.FocusChanged | ComponentCalls.PauseChanged | ComponentCalls.Quitting))
            rarelyCalled.Remove(component);
        if (type.Has(ComponentCalls.Gui))
            guiComponents.Remove(component);
    }

    public void RunFixedStep()
    {
        Start();
        fixedStep.Run();
    }

    public void RunFrame()
    {
        Start();
        frame.Run();
    }

    public void RunLateFrame()
    {
        Start();
        lateFrame.Run();
    }

    public void RunGui(GuiSystem gui)
    {
        // Loops over a copy, because OnGui may switch other components on or off, which changes the list.
        guiSnapshot.AddRange(guiComponents);
        foreach (var component in guiSnapshot)
        {
            if (!component.IsRunning || component.IsDestroyed)
                continue;
            gui.BeginComponent(component);
            ComponentLifecycle.CallSafely(component, static target => target.OnGui());
        }

        guiSnapshot.Clear();
    }

    /// <summary>Calls <see cref="Component.OnStarted"/> for newly enabled components. One that is off again by now gets the call when next enabled.</summary>
    public void Start()
    {
        for (var i = 0; i < componentsToStart.Count; i++)
        {
            var component = componentsToStart[i];
            component.State &= ~ComponentState.StartQueued;
            if (!component.IsRunning || component.IsDestroyed)
                continue;
            component.State |= ComponentState.Started;
            ComponentLifecycle.CallSafely(component, static target => target.OnStarted());
        }

        componentsToStart.Clear();
    }

    /// <summary>Calls all components that handle a rare event of the whole program, such as a change of the focus.</summary>
    public void Tell(ComponentCalls call, Action<Component> tell)
    {
        foreach (var component in rarelyCalled.ToArray())
            if (component.Type.Has(call) && component.IsRunning && !component.IsDestroyed)
                ComponentLifecycle.CallSafely(component, tell);
    }
}
