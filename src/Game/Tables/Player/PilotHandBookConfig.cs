namespace Proj_pavik;

/// <summary>A page of the book of pilots.</summary>
public sealed class PilotHandBookConfig : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string Collection = "";

    public int[] PilotGroup = [];

    /// <summary>Where each of them stands on the page.</summary>
    public Vector3[] PilotPos = [];

    /// <summary>Where the name stands beside each of them.</summary>
    public Vector3[] NamePos = [];
}
