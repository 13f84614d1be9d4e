namespace Proj_pavik;

/// <summary>A wave that borrows its enemies from a stage; the id is its group times 10000 plus its number from 0.</summary>
public sealed class InfinityWave : ConfigRow
{
    /// <summary>The group.</summary>
    public int difficult;

    public float hpImprove;
    public float atkImprove;

    /// <summary>The cards offered before it: a level, then groups and how many of each, joined by ",".</summary>
    public string overBuff = "";

    /// <summary>Boxes for clearing it.</summary>
    public int[] overDrop = [];

    /// <summary>0 takes an early wave of any mission, 1 the last wave of any mission, 2 the last wave of a chapter's last one.</summary>
    public int randomType;

    /// <summary>The pools it draws from.</summary>
    public int[] enemyRate = [];
}
