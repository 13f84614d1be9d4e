namespace Pavik.Engine;

/// <summary>The directions in which a scroll view of <see cref="Gui"/> can be moved.</summary>
[Flags]
public enum ScrollAxes
{
    Vertical = 1,
    Horizontal = 2,
    Both = Vertical | Horizontal,
}
