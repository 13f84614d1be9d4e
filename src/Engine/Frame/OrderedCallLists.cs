/*
 * Keeps components in call order: the SortedList holds its keys ascending, and Run walks an array
 * of its values that is rebuilt only after a new order value appears. The slot stored in each
 * component also tells whether it is listed; a negative slot means it is not.
 */
namespace Pavik.Engine;

/// <summary>One call list for each value of <see cref="FrameOrderAttribute"/>; the lists are called from the lowest value to the highest.</summary>
internal sealed class OrderedCallLists(Action<Component> call, Func<Component, int> getSlot, Action<Component, int> setSlot)
{
    private readonly SortedList<int, FrameCallList> lists = new() { [0] = new FrameCallList(setSlot) };
    private FrameCallList[]? cachedLists;

    public void Add(Component component)
    {
        if (getSlot(component) >= 0)
            return;
        if (!lists.TryGetValue(component.Type.FrameOrder, out var list))
        {
            lists.Add(component.Type.FrameOrder, list = new FrameCallList(setSlot));
            cachedLists = null;
        }

        list.Add(component);
    }

    public void Remove(Component component)
    {
        var slot = getSlot(component);
        if (slot < 0)
            return;
        lists[component.Type.FrameOrder].RemoveAt(slot);
        setSlot(component, -1);
    }

    public void Run()
    {
        var walked = cachedLists ??= [.. lists.Values];
        // All passes begin before the first call, so a component of order 10 that is added by one
        // of order 0 waits for the next Run.
        foreach (var list in walked)
            list.BeginPass();
        foreach (var list in walked)
            list.Run(call);
    }
}
