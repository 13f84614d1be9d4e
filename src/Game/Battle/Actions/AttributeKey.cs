namespace Proj_pavik;

/// <summary>The values that texts of tables can ask for, "&lt;…&gt;".</summary>
public static class AttributeKey
{
    public const string CA_GetHPCur = nameof(CA_GetHPCur);
    public const string CA_GetHPMax = nameof(CA_GetHPMax);
    public const string CA_GetHPPer = nameof(CA_GetHPPer);
    public const string CA_GetATKMax = nameof(CA_GetATKMax);

    /// <summary>The player's power, and the one that the mission asks for.</summary>
    public const string CA_CurrentRank = nameof(CA_CurrentRank);

    /// <inheritdoc cref="CA_CurrentRank"/>
    public const string CA_MissionRank = nameof(CA_MissionRank);

    /// <summary>The weapon level.</summary>
    public const string CA_PlayerLevel = nameof(CA_PlayerLevel);
    public const string CA_GetDodgePer = nameof(CA_GetDodgePer);
    public const string CA_GetDefensePer = nameof(CA_GetDefensePer);
    public const string CA_GetCritPer = nameof(CA_GetCritPer);

    /// <summary>Takes the series.</summary>
    public const string CA_ExtraWeaponLv = nameof(CA_ExtraWeaponLv);
    public const string CA_ATKSpeed = nameof(CA_ATKSpeed);
    public const string DA_ShipStar = nameof(DA_ShipStar);

    /// <summary>1 if a boss comes in a later wave, or else 0.</summary>
    public const string DA_BossAhead = nameof(DA_BossAhead);

    /// <summary>Takes the counter's name.</summary>
    public const string DA_GetStageData = nameof(DA_GetStageData);

    /// <summary>Takes the item.</summary>
    public const string PA_ItemNum = "PA_IN";
    public const string PA_CRank = nameof(PA_CRank);

    /// <summary>Takes ships and wingmen, and counts those that the player owns.</summary>
    public const string PA_ShipCount = nameof(PA_ShipCount);

    /// <summary>Takes groups of packs, and counts those that offer one.</summary>
    public const string PA_PackGroup = nameof(PA_PackGroup);

    /// <summary>Takes the activity.</summary>
    public const string PA_ActTime = nameof(PA_ActTime);

    /// <summary>Nothing answers it.</summary>
    public const string EEA_PointTypeCount = "EEA_PTC";
    public const string EEA_Honour = "EEA_H";
    public const string EEA_Fuel = "EEA_F";

    /// <summary>Always 0.</summary>
    public const string EEA_Relation = "EEA_R";
    public const string EEA_Chapter = "EEA_C";
    public const string EEA_CProgress = "EEA_CP";

    /// <summary>Takes the value's name.</summary>
    public const string EEA_Data = "EEA_D";

    /// <inheritdoc cref="EEA_Data"/>
    public const string EEA_TempData = "EEA_TD";
}
