namespace Pavik.Engine;

/// <summary>
/// Base class of renderers, canvases and sorting groups, which have a place of their own in the drawing order.
/// This place depends first on the sorting layer, then on the order, the distance and the hierarchy.
/// </summary>
public abstract class SortedComponent : Component
{
    /// <summary>A layer's name from <see cref="SortingLayers"/>.</summary>
    [field: TemplateField]
    public string SortingLayer { get; set => SetAndUpdatePriority(ref field, value); } = SortingLayers.Default;

    /// <summary>The number of the sorting layer, which templates may give instead of its name.</summary>
    public int SortingLayerId
    {
        get => SortingLayers.GetId(SortingLayer);
        set => SortingLayer = SortingLayers.GetName(value);
    }

    /// <summary>The place within the sorting layer, from -32768 to 32767; components with a higher order are drawn later.</summary>
    [field: TemplateField]
    public int SortingOrder { get; set => SetAndUpdatePriority(ref field, value); }

    /// <summary>The sorting layer and the order within it, combined in one number for quick comparisons.</summary>
    public uint Priority { get; private set; }

    /// <summary>The list that knows this component's place in the hierarchy, also while it is switched off; null until the component first ran there.</summary>
    internal SortedComponents? OwningList { get; set; }

    /// <summary>The index of this component in the arrays of <see cref="OwningList"/>.</summary>
    internal int Slot { get; set; }

    /// <summary>The place of this component in the hierarchy, counted among all sorted components.</summary>
    internal int Rank => OwningList!.GetRank(this);

    private bool IsRegistered => (State & ComponentState.Registered) != 0;

    internal override void RegisterWithEngine()
    {
        // Templates set the fields of layer and order directly, not the properties that would have updated the priority.
        RefreshPriority();
        Runtime.Current.DrawingSystem.SortedComponents.Activate(this);
    }

    internal override void UnregisterFromEngine() => OwningList!.Deactivate(this);

    internal override void OnHierarchyChanged()
    {
        OwningList?.ReleaseSlot(this);
        if (IsRegistered)
            Runtime.Current.DrawingSystem.SortedComponents.Activate(this);
    }

    private protected void UpdateEntry()
    {
        if (IsRegistered)
            OwningList!.UpdateEntry(this);
    }

    private void SetAndUpdatePriority<T>(ref T setting, T value)
    {
        setting = value;
        RefreshPriority();
        UpdateEntry();
    }

    private void RefreshPriority() => Priority = SortKeyCalculator.GetPriority(SortingLayer, SortingOrder);
}
