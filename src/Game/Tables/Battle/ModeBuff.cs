namespace Proj_pavik;

/// <summary>Effects that the player's ship has from the start in all battles of a mode. The id is that of the mode.</summary>
public sealed class ModeBuff : ConfigRow
{
    public int[] buffEffects = [];
}
