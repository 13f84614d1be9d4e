namespace Proj_pavik;

/// <summary>A level of pilots of one kind; the id is the kind times 10000 plus the level.</summary>
/// <remarks>Nothing reads Level.</remarks>
public sealed class PilotLevelConfig : ConfigRow
{
    public int Level;

    /// <summary>The experience that a pilot needs to come from this level to the next.</summary>
    public int Exp;

    public int Hp;
    public int Attack;
}
