namespace Pavik.Engine;

/// <summary>The sizes that a component would like its object to have; -1 is no wish.</summary>
public interface ILayoutElement
{
    float MinWidth => -1;

    float PreferredWidth => -1;

    /// <summary>The share of the space left over that the object takes.</summary>
    float FlexibleWidth => -1;

    float MinHeight => -1;

    float PreferredHeight => -1;

    float FlexibleHeight => -1;

    /// <summary>Of several components on one object the highest decides.</summary>
    int LayoutPriority => 0;
}
