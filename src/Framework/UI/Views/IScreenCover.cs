namespace Ferrox;

/// <summary>A component on the root of a window's template that tells whether the window covers the whole screen, so that nothing below it can be pressed.</summary>
public interface IScreenCover
{
    bool CoversScreen { get; }
}
