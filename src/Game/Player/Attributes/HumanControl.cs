namespace Proj_pavik;

/// <summary>The basic health and attack of every player, which don't depend on the ship.</summary>
public sealed class HumanControl : PropertiesControlBase<HumanControl>
{
    public override void AddAttributesTo(PropertiesDic properties)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        properties.Add(EquipmentEnum.Atk, constants.BaseAtk);
        properties.Add(EquipmentEnum.HP, constants.BaseHp);
    }
}
