namespace Proj_pavik;

/// <summary>What the player's ship starts every battle of a mode with; the id is the mode's.</summary>
public sealed class ModeBuff : ConfigRow
{
    public int[] buffEffects = [];
}
