namespace Pavik.Engine;

/// <summary>What has a place of its own in the drawing order: sorting layer, then order, then distance, then hierarchy.</summary>
public abstract class SortedComponent : Component
{
    /// <summary>A layer's name from <see cref="SortingLayers"/>.</summary>
    [field: TemplateField]
    public string SortingLayer { get; set => Set(ref field, value); } = SortingLayers.Default;

    /// <summary>The same layer by the number that templates may give instead of the name.</summary>
    public int SortingLayerId
    {
        get => SortingLayers.IdOf(SortingLayer);
        set => SortingLayer = SortingLayers.NameOf(value);
    }

    /// <summary>Higher ones draw later; from -32768 to 32767.</summary>
    [field: TemplateField]
    public int SortingOrder { get; set => Set(ref field, value); }

    /// <summary>Layer and order in one number.</summary>
    public uint Priority { get; private set; }

    /// <summary>Knows its place in the hierarchy, also while it rests; none until it first ran there.</summary>
    internal SortedComponents? Holder { get; set; }

    /// <summary>Its place in the holder's flat arrays.</summary>
    internal int Slot { get; set; }

    /// <summary>Its place in the hierarchy among all of its kind.</summary>
    internal int Rank => Holder!.RankOf(this);

    private bool IsInWorld => (State & ComponentState.InWorld) != 0;

    internal override void EnterWorld()
    {
        // Templates set the fields without the properties.
        RefreshPriority();
        Runtime.Current.Drawing.Sorted.Add(this);
    }

    internal override void LeaveWorld() => Holder!.Remove(this);

    internal override void LosePlace()
    {
        Holder?.Forget(this);
        if (IsInWorld)
            Runtime.Current.Drawing.Sorted.Add(this);
    }

    private protected void UpdateEntry()
    {
        if (IsInWorld)
            Holder!.Update(this);
    }

    private void Set<T>(ref T setting, T value)
    {
        setting = value;
        RefreshPriority();
        UpdateEntry();
    }

    private void RefreshPriority() => Priority = DrawOrder.Priority(SortingLayer, SortingOrder);
}
