namespace Proj_pavik;

/// <summary>The names of the values that can stand in texts of tables, as "&lt;…&gt;".</summary>
public static class AttributeKey
{
    public const string CA_GetHPCur = nameof(CA_GetHPCur);
    public const string CA_GetHPMax = nameof(CA_GetHPMax);
    public const string CA_GetHPPer = nameof(CA_GetHPPer);
    public const string CA_GetATKMax = nameof(CA_GetATKMax);

    /// <summary>The player's power.</summary>
    public const string CA_CurrentRank = nameof(CA_CurrentRank);

    /// <summary>The power that the mission asks for.</summary>
    public const string CA_MissionRank = nameof(CA_MissionRank);

    /// <summary>The weapon level of the player's ship.</summary>
    public const string CA_PlayerLevel = nameof(CA_PlayerLevel);
    public const string CA_GetDodgePer = nameof(CA_GetDodgePer);
    public const string CA_GetDefensePer = nameof(CA_GetDefensePer);
    public const string CA_GetCritPer = nameof(CA_GetCritPer);

    /// <summary>The level of an extra weapon. The argument is the weapon's series.</summary>
    public const string CA_ExtraWeaponLv = nameof(CA_ExtraWeaponLv);
    public const string CA_ATKSpeed = nameof(CA_ATKSpeed);
    public const string DA_ShipStar = nameof(DA_ShipStar);

    /// <summary>Whether a boss comes in a later wave: 1 if so, otherwise 0.</summary>
    public const string DA_BossAhead = nameof(DA_BossAhead);

    /// <summary>A counter of the battle. The argument is its name.</summary>
    public const string DA_GetStageData = nameof(DA_GetStageData);

    /// <summary>How many of an item the player has. The argument is the item.</summary>
    public const string PA_ItemNum = "PA_IN";
    public const string PA_CRank = nameof(PA_CRank);

    /// <summary>How many of the given ships and wingmen the player owns. The arguments are their ids.</summary>
    public const string PA_ShipCount = nameof(PA_ShipCount);

    /// <summary>How many of the given groups of packs have a pack on offer. The arguments are the numbers of the groups.</summary>
    public const string PA_PackGroup = nameof(PA_PackGroup);

    /// <summary>How often an activity has begun for the player so far. The argument is the activity.</summary>
    public const string PA_ActTime = nameof(PA_ActTime);

    /// <summary>Not supported: the game uses 0 for it, and writes a log line.</summary>
    public const string EEA_PointTypeCount = "EEA_PTC";
    public const string EEA_Honour = "EEA_H";
    public const string EEA_Fuel = "EEA_F";

    /// <summary>Supported, but its value is always 0.</summary>
    public const string EEA_Relation = "EEA_R";
    public const string EEA_Chapter = "EEA_C";
    public const string EEA_CProgress = "EEA_CP";

    /// <summary>A value of the voyage. The argument is its name.</summary>
    public const string EEA_Data = "EEA_D";

    /// <summary>A value of the voyage that is deleted when the player gets a new map. The argument is its name.</summary>
    public const string EEA_TempData = "EEA_TD";
}
