namespace Pavik.Engine;

/// <summary>The sizes that a component would like its object to have; -1 is no wish.</summary>
public interface ILayoutElement
{
    float MinWidth { get; }

    float PreferredWidth { get; }

    float FlexibleWidth { get; }

    float MinHeight { get; }

    float PreferredHeight { get; }

    float FlexibleHeight { get; }

    /// <summary>Of several components on one object the highest decides.</summary>
    int LayoutPriority { get; }
}
