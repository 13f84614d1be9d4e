namespace Proj_pavik;

/// <summary>A rank of one ship. The id is that of the ship, plus 100 for each rank.</summary>
/// <remarks>Nothing reads SkillDesc and EvolveDesc.</remarks>
public sealed class PlayerRankUp : RankUp
{
    public int ShipID;
    public string SkillDesc = "";
    public string EvolveDesc = "";
}
