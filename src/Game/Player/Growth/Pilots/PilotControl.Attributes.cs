namespace Proj_pavik;

/// <content>
/// The attributes that pilots add. All pilots of the player count, not only the one that flies.
/// The ranks that all pilots reach together add further attributes.
/// </content>
public sealed partial class PilotControl
{
    private static readonly EquipmentEnum[] AttributeKinds =
    [
        EquipmentEnum.HP, EquipmentEnum.Atk, EquipmentEnum.ImpactPlus, EquipmentEnum.WingmanAttackPlus, EquipmentEnum.Cure,
        EquipmentEnum.DefensePer, EquipmentEnum.DodgePer, EquipmentEnum.CritPer, EquipmentEnum.CritPlus,
    ];

    /// <summary>The attributes that pilots can give, in the order of <see cref="GetPilotData(int, int)"/>.</summary>
    public EquipmentEnum[] GetPilotAttributeKinds() => AttributeKinds;

    /// <summary>
    /// The attributes that a pilot adds at a star and level.
    /// Health and attack for the level count only if the pilot's star adds them as well.
    /// </summary>
    /// <param name="starRowId">A row of <see cref="PilotStarConfig"/>.</param>
    public int[] GetPilotData(int starRowId, int level)
    {
        var values = new int[AttributeKinds.Length];
        if (!PilotStarConfigDictionary.Contain(starRowId))
        {
            Log.Error($"{starRowId} 不存在");
            return values;
        }

        var star = PilotStarConfigDictionary.GetParam(starRowId)!;
        if (GetUpLevelInfo(star.PilotId, level) is not { } row)
            return values;
        foreach (var (key, value) in EquipmentProperties.ParsePairs(star.Attribute))
        {
            // If the number of an attribute in the table is above 255, only its lowest byte counts.
            var kind = (EquipmentEnum)(byte)key;
            var place = Array.IndexOf(AttributeKinds, kind);
            if (place >= 0)
                values[place] = value + kind switch { EquipmentEnum.HP => row.Hp, EquipmentEnum.Atk => row.Attack, _ => 0 };
        }

        return values;
    }

    /// <summary>The power of that pilot alone.</summary>
    public int GetTargetPilotRank(int pilotId)
    {
        var properties = new PropertiesDic();
        AddPilotAttributes(properties, GetNewPilotData(pilotId));
        return PropertiesDic.GetTotalRank(properties);
    }

    public override void AddAttributesTo(PropertiesDic properties)
    {
        foreach (var pilot in GetAllPilot().Values)
            AddPilotAttributes(properties, pilot);
        foreach (var rank in (PilotGroupRank?[])[GetCurentUnityPowerStarRank(), GetCurrentUnityPowerLvRank()])
            properties.Add(EquipmentProperties.ParseList(rank?.Attribute ?? ""));
    }

    private void AddPilotAttributes(PropertiesDic properties, UserPilotData pilot)
        => properties.Add(AttributeKinds, GetPilotData(pilot.GetPilotStarID(), pilot.Level));
}
