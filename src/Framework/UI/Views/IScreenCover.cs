namespace Ferrox;

/// <summary>A component on the root of a window's template. It tells whether the window covers the whole screen and all buttons below it.</summary>
public interface IScreenCover
{
    bool CoversScreen { get; }
}
