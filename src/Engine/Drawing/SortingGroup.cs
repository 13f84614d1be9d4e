namespace Pavik.Engine;

/// <summary>Gives all renderers on its object and below one place in the drawing order; among themselves they sort as ever.</summary>
public sealed class SortingGroup : SortedComponent
{
    /// <summary>How many groups stand above it, and the nearest of them; -1 for none.</summary>
    internal int Depth { get; set; }

    internal int Above { get; set; }

    /// <summary>Its place in the order of the camera that is being drawn.</summary>
    internal ulong Key { get; set; }

    internal override void EnterWorld()
    {
        base.EnterWorld();
        Runtime.Current.Drawing.Groups.Add(this);
    }

    internal override void LeaveWorld()
    {
        base.LeaveWorld();
        Runtime.Current.Drawing.Groups.Remove(this);
    }
}
