namespace Pavik.Engine;

/// <summary>The components that one per-frame call goes to; removal leaves a gap that is closed after the pass.</summary>
internal sealed class FrameCallList(Action<Component, int> setSlot)
{
    private Component?[] components = new Component?[64];
    private int count;
    private int gaps;
    private int passEnd;
    private int next;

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
        gaps++;
    }

    /// <summary>Fixes who takes part: components added from now on wait for the next pass.</summary>
    public void BeginPass() => passEnd = count;

    /// <summary>One that throws is logged and the rest go on.</summary>
    public void Run(Action<Component> call)
    {
        for (next = 0; next < passEnd;)
        {
            try
            {
                RunRest(call);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, components[next - 1]?.ToString() ?? "a component that removed itself");
            }
        }

        // Everybody behind a gap moves up, so a few are left until it pays.
        if (gaps * 4 > count)
            CloseGaps();
    }

    // By itself, because loops within a try run slower.
    private void RunRest(Action<Component> call)
    {
        while (next < passEnd)
        {
            var slot = next++;
            FetchAfter(slot);
            if (components[slot] is { } component)
                call(component);
        }
    }

    // First the component, then the transform that it will most likely ask for.
    private void FetchAfter(int slot)
    {
        if (slot + 2 * Prefetch.Steps >= passEnd)
            return;
        components[slot + 2 * Prefetch.Steps]?.Fetch();
        components[slot + Prefetch.Steps]?.FetchTransform();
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
        gaps = 0;
    }
}
