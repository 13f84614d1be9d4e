namespace Proj_pavik;

/// <summary>Somebody whom a flight may meet.</summary>
public sealed class ExNPC : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string npcName = "";

    /// <summary>Whose side it is on: 2 the smugglers', 3 the people's, else the fleet's.</summary>
    public int npcGroup;

    /// <summary>The sprite of its picture.</summary>
    public string npcFilePath = "";
}
