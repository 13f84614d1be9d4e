namespace Proj_pavik;

/// <summary>A ship of the player with a certain number of stars. The id is that of the ship, plus 100 for each star.</summary>
/// <remarks>Nothing reads Skin and SkillDesc.</remarks>
public sealed class PlayerShip : ConfigRow
{
    public int ShipID;
    public int Star;
    public string Skin = "";

    /// <summary>The key of a localised text.</summary>
    public string Name = "";

    /// <summary>What the next star costs: pairs of item id and count.</summary>
    public int[] UpStarConsume = [];

    public int HP;
    public int Attack;

    /// <summary>The factor for the ship's attack when it rams an enemy.</summary>
    public int ImpactAttack;

    /// <summary>The additional attack of wingmen, in tenths of a percent.</summary>
    public int FriendAttack;

    public int Cure;

    /// <summary>The share of damage that the ship doesn't take, in tenths of a percent.</summary>
    public int DefensePer;

    /// <summary>The chance to dodge a hit, in tenths of a percent.</summary>
    public int DodgePer;

    /// <summary>The chance of a critical hit, in tenths of a percent.</summary>
    public int CritPer;

    /// <summary>The additional damage of critical hits, in tenths of a percent.</summary>
    public int CritPlus;

    /// <summary>The additional damage of all hits, in tenths of a percent.</summary>
    public int AtkAddPlus;

    /// <summary>What the player gets instead of a second copy of the ship: item id and count.</summary>
    public int[] pieceChange = [];

    /// <summary>The skill that starts when the ship enters a battle.</summary>
    public int skillId;

    /// <summary>The skill that starts when the ship leaves the battle, for instance because the player changes ships.</summary>
    public int LevelSkillID;

    /// <summary>Values that the ship sets for the battle, where actions can read them: pairs of a name and a number.</summary>
    public string[] tempData = [];

    public string SkillDesc = "";

    /// <summary>The key of the text about what the ship gains with this star.</summary>
    public string EvolveDesc = "";
}
