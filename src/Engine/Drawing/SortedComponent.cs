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
    internal uint Priority { get; private set; }

    // Templates set the fields without the properties.
    internal override void EnterWorld() => RefreshPriority();

    private void Set<T>(ref T setting, T value)
    {
        setting = value;
        RefreshPriority();
    }

    private void RefreshPriority() => Priority = DrawOrder.Priority(SortingLayer, SortingOrder);
}
