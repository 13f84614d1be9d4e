namespace Pavik.Engine;

/// <summary>The components that get one of the per-frame calls, such as OnFrame. Removing a component leaves a gap, which is closed later.</summary>
internal sealed class FrameCallList(Action<Component, int> setSlot)
{
    private Component?[] components = new Component?[64];
    private int count;
    private int gapCount;
    private int passEnd;
    private int nextIndex;

    public void Add(Component component)
    {
        if (count == components.Length)
            Array.Resize(ref components, count * 2);
        setSlot(component, count);
        components[count++] = component;
    }

    public void RemoveAt(int slot)
    {
        components[slot] = null;
        gapCount++;
    }

    /// <summary>Begins a pass over the components. Components that are added from now on are first called in the next pass.</summary>
    public void BeginPass() => passEnd = count;

    /// <summary>Calls all components. If one throws an exception, this is logged and the others are still called.</summary>
    public void Run(Action<Component> call)
    {
        for (nextIndex = 0; nextIndex < passEnd;)
        {
            try
            {
                RunRemaining(call);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, components[nextIndex - 1]?.ToString() ?? "a component that removed itself");
            }
        }

        // Removed components leave gaps. Closing them moves all components behind, so this is done only when there are many gaps.
        if (gapCount * 4 > count)
            CloseGaps();
    }

    // A method of its own, because loops within a try block run slower.
    private void RunRemaining(Action<Component> call)
    {
        while (nextIndex < passEnd)
        {
            var slot = nextIndex++;
            PrefetchAfter(slot);
            if (components[slot] is { } component)
                call(component);
        }
    }

    // Prefetches the component first, and some steps later the transform that it will most likely need.
    private void PrefetchAfter(int slot)
    {
        if (slot + 2 * Prefetch.StepsAhead >= passEnd)
            return;
        components[slot + 2 * Prefetch.StepsAhead]?.PrefetchMemory();
        components[slot + Prefetch.StepsAhead]?.PrefetchTransform();
    }

    private void CloseGaps()
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is not { } component)
                continue;
            if (kept != i)
            {
                components[kept] = component;
                setSlot(component, kept);
            }

            kept++;
        }

        Array.Clear(components, kept, count - kept);
        count = kept;
        gapCount = 0;
    }
}
