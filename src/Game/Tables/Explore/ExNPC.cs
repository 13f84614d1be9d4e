namespace Proj_pavik;

/// <summary>A character that the player can meet in the explore mode.</summary>
public sealed class ExNPC : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string npcName = "";

    /// <summary>The side to which the character belongs: 2 for the smugglers, 3 for the people, any other number for the fleet.</summary>
    public int npcGroup;

    /// <summary>The name of the sprite that shows the character.</summary>
    public string npcFilePath = "";
}
