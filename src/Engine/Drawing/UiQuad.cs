namespace Pavik.Engine;

/// <summary>Four corners of a mesh by their names; a letter of a text is one quad.</summary>
public struct UiQuad
{
    public UiVertex LowerLeft;
    public UiVertex UpperLeft;
    public UiVertex UpperRight;
    public UiVertex LowerRight;
}
