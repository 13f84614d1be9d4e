namespace Proj_pavik;

/// <summary>A wave of the infinity mode, with enemies from the stage of a mission. The id is the group times 10000, plus the wave's number from 0 on.</summary>
public sealed class InfinityWave : ConfigRow
{
    /// <summary>The number of the group to which the wave belongs.</summary>
    public int difficult;

    public float hpImprove;
    public float atkImprove;

    /// <summary>
    /// The cards that the player can choose from before the wave: the level of their buffs,
    /// and then pairs of a group of buffs and the number of cards from it, all joined by ",".
    /// </summary>
    public string overBuff = "";

    /// <summary>The boxes that the player gets for clearing the wave.</summary>
    public int[] overDrop = [];

    /// <summary>
    /// Which waves can be used: 0 for an early wave of a mission,
    /// 1 for the last wave of a mission, 2 for the last wave of a chapter's last mission.
    /// </summary>
    public int randomType;

    /// <summary>The pools of missions from which the wave is drawn, see <see cref="InfinityRate"/>.</summary>
    public int[] enemyRate = [];
}
