namespace Proj_pavik;

/// <summary>A ship of the player at one star; the id is the ship's own plus 100 for each star.</summary>
/// <remarks>Nothing reads Skin and SkillDesc.</remarks>
public sealed class PlayerShip : ConfigRow
{
    public int ShipID;
    public int Star;
    public string Skin = "";

    /// <summary>A text's key.</summary>
    public string Name = "";

    /// <summary>What the next star costs: item and count, in turn.</summary>
    public int[] UpStarConsume = [];

    public int HP;
    public int Attack;

    /// <summary>Times the attack when it rams.</summary>
    public int ImpactAttack;

    /// <summary>Tenths of a percent more attack for wingmen.</summary>
    public int FriendAttack;

    public int Cure;

    /// <summary>Tenths of a percent.</summary>
    public int DefensePer;

    /// <summary>Per mille.</summary>
    public int DodgePer;

    /// <summary>Per mille.</summary>
    public int CritPer;

    /// <summary>Tenths of a percent.</summary>
    public int CritPlus;

    /// <summary>Tenths of a percent.</summary>
    public int AtkAddPlus;

    /// <summary>What a second one turns into: item and count.</summary>
    public int[] pieceChange = [];

    /// <summary>The skill that starts when the ship enters a battle.</summary>
    public int skillId;

    /// <summary>The skill that starts when it leaves.</summary>
    public int LevelSkillID;

    /// <summary>Values for the battle's data: key and number, in turn.</summary>
    public string[] tempData = [];

    public string SkillDesc = "";

    /// <summary>The key of the text that says what this star brings.</summary>
    public string EvolveDesc = "";
}
