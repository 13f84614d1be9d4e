namespace Proj_pavik;

/// <summary>A page of the handbook of pilots, with the places of the pilots on it.</summary>
public sealed class PilotHandBookConfig : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string Collection = "";

    public int[] PilotGroup = [];

    /// <summary>The position of each pilot on the page.</summary>
    public Vector3[] PilotPos = [];

    /// <summary>The position of each pilot's name.</summary>
    public Vector3[] NamePos = [];
}
