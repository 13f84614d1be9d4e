namespace ExploreSystem.Map;

/// <summary>A map in the form in which it is saved.</summary>
public sealed class MapSaveData
{
    /// <summary>The id of the point where the player stands.</summary>
    public int Current;

    /// <summary>For each point its id, state, event, x and y, with "_" in between.</summary>
    public string[] Points = [];

    /// <summary>For each line the column and row of its start, and those of its end.</summary>
    public int[] Lines = [];
}
