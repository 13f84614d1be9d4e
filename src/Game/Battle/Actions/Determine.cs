namespace Proj_pavik;

/// <summary>A condition in a table row. A missing condition counts as met.</summary>
public sealed class Determine
{
    public DetermineKey Key;
    public string[] values = [];
}
