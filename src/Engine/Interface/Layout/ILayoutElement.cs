namespace Pavik.Engine;

/// <summary>The sizes that a component would like its object to have; -1 is no wish.</summary>
public interface ILayoutElement
{
    float MinWidth => -1;

    float PreferredWidth => -1;

    /// <summary>The object's share of the space that is left over in its row or column.</summary>
    float FlexibleWidth => -1;

    float MinHeight => -1;

    float PreferredHeight => -1;

    float FlexibleHeight => -1;

    /// <summary>The priority of these sizes: if several components of an object ask for sizes, the one with the highest priority decides.</summary>
    int LayoutPriority => 0;
}
