namespace Pavik.Engine;

/// <summary>Gives all renderers on its object and below one place in the drawing order; among themselves, they are sorted as usual.</summary>
public sealed class SortingGroup : SortedComponent
{
    /// <summary>How many groups are above this one in the hierarchy.</summary>
    internal int NestingDepth { get; set; }

    /// <summary>The index of the nearest group above this one; -1 for none.</summary>
    internal int ParentGroupIndex { get; set; }

    /// <summary>The group's place in the drawing order of the camera that is being drawn.</summary>
    internal ulong SortKey { get; set; }

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Runtime.Current.DrawingSystem.SortingGroups.Add(this);
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Runtime.Current.DrawingSystem.SortingGroups.Remove(this);
    }
}
