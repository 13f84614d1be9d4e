namespace Pavik.Engine;

/// <summary>What has a place of its own in the drawing order: sorting layer, then order, then distance, then hierarchy.</summary>
public abstract class SortedComponent : Component
{
    [TemplateField] private string sortingLayer = SortingLayers.Default;
    [TemplateField] private int sortingOrder;

    /// <summary>A layer's name from <see cref="SortingLayers"/>.</summary>
    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            sortingLayer = value;
            RefreshPriority();
        }
    }

    /// <summary>The same layer by the number that templates may give instead of the name.</summary>
    public int SortingLayerId
    {
        get => SortingLayers.IdOf(sortingLayer);
        set => SortingLayer = SortingLayers.NameOf(value);
    }

    /// <summary>Higher ones draw later; from -32768 to 32767.</summary>
    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            sortingOrder = value;
            RefreshPriority();
        }
    }

    /// <summary>Layer and order in one number.</summary>
    internal uint Priority { get; private set; }

    // Templates set the fields without the properties.
    internal override void EnterWorld() => RefreshPriority();

    private void RefreshPriority() => Priority = DrawOrder.Priority(sortingLayer, sortingOrder);
}
