namespace Proj_pavik;

/// <summary>A wingman with a certain number of stars. The id is that of the wingman times 10000, plus the number of stars.</summary>
/// <remarks>Nothing reads SkillDesc.</remarks>
public sealed class WingmanStarPro : ConfigRow
{
    public int WingmanID;
    public int Star;

    /// <summary>What the next star costs: pairs of item id and count.</summary>
    public int[] Consume = [];

    /// <summary>The highest level at this star.</summary>
    public int LevelMax;

    public int AddHP;
    public int AddATK;

    /// <summary>The attack of the wingman's own weapons, in percent.</summary>
    public int WingmanATK;

    public int HPPer;
    public int AtkPer;
    public int DodgePer;
    public int DefensePer;
    public int CritPlus;
    public int WingmanAttackPlus;
    public int AtkAddPlus;

    /// <summary>The skill that the player's ship gets from the wingman.</summary>
    public int Buff2ID;

    public string SkillDesc = "";

    /// <summary>The key of a localised text.</summary>
    public string EvolveDesc = "";

    public WeaponInfo[] WeaponInfos = [];
    public int CurePer;
    public int GoldAddPlus;
    public int Cure;
}
