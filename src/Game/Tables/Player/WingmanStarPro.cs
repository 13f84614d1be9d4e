namespace Proj_pavik;

/// <summary>A wingman at one star; the id is the wingman's times 10000 plus the star.</summary>
/// <remarks>Nothing reads SkillDesc.</remarks>
public sealed class WingmanStarPro : ConfigRow
{
    public int WingmanID;
    public int Star;

    /// <summary>What the next star costs: item and count, in turn.</summary>
    public int[] Consume = [];

    /// <summary>The highest level at this star.</summary>
    public int LevelMax;

    public int AddHP;
    public int AddATK;

    /// <summary>The attack of its own weapons, in percent.</summary>
    public int WingmanATK;

    public int HPPer;
    public int AtkPer;
    public int DodgePer;
    public int DefensePer;
    public int CritPlus;
    public int WingmanAttackPlus;
    public int AtkAddPlus;

    /// <summary>The skill that it lends to the player's ship.</summary>
    public int Buff2ID;

    public string SkillDesc = "";

    /// <summary>A text's key.</summary>
    public string EvolveDesc = "";

    public WeaponInfo[] WeaponInfos = [];
    public int CurePer;
    public int GoldAddPlus;
    public int Cure;
}
