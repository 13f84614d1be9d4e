namespace Proj_pavik;

/// <content>What pilots add to the player's attributes: all of them, whoever flies, and what they have reached together.</content>
public sealed partial class PilotControl
{
    private static readonly EquipmentEnum[] AttributeKinds =
    [
        EquipmentEnum.HP, EquipmentEnum.Atk, EquipmentEnum.ImpactPlus, EquipmentEnum.WingmanAttackPlus, EquipmentEnum.Cure,
        EquipmentEnum.DefensePer, EquipmentEnum.DodgePer, EquipmentEnum.CritPer, EquipmentEnum.CritPlus,
    ];

    /// <summary>The attributes that pilots can give, in the order of <see cref="GetPilotData(int, int)"/>.</summary>
    public EquipmentEnum[] GetPilotAttributeKinds() => AttributeKinds;

    /// <summary>What a pilot gives at a star and level. Health and attack of the level count only for a pilot whose star gives any.</summary>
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
        foreach (var (key, value) in EquipmentProperties.ReadNumbers(star.Attribute))
        {
            // Tables may count on beyond a byte.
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
        AddTo(properties, GetNewPilotData(pilotId));
        return PropertiesDic.GetTotalRank(properties);
    }

    public override void AddTo(PropertiesDic properties)
    {
        foreach (var pilot in GetAllPilot().Values)
            AddTo(properties, pilot);
        foreach (var rank in (PilotGroupRank?[])[GetCurentUnityPowerStarRank(), GetCurrentUnityPowerLvRank()])
            properties.Add(EquipmentProperties.ReadList(rank?.Attribute ?? ""));
    }

    private void AddTo(PropertiesDic properties, UserPilotData pilot) => properties.Add(AttributeKinds, GetPilotData(pilot.GetPilotStarID(), pilot.Level));
}
