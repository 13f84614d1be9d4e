namespace Pavik.Engine;

/// <summary>Where a slider's high end lies.</summary>
public enum SliderDirection
{
    Right,
    Left,
    Up,
    Down,
}
