namespace Proj_pavik;

/// <summary>A condition; a missing one always holds.</summary>
public sealed class Determine
{
    public DetermineKey Key;
    public string[] values = [];
}
