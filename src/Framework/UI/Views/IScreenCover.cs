namespace Ferrox;

/// <summary>Stands on the root of a window's template and says whether the window lies over the whole screen, so that nothing below it is pressed.</summary>
public interface IScreenCover
{
    bool CoversScreen { get; }
}
