namespace Proj_pavik;

/// <summary>The health and attack that players have of their own, whatever they fly.</summary>
public sealed class HumanControl : PropertiesControlBase<HumanControl>
{
    public override void AddTo(PropertiesDic properties)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        properties.Add(EquipmentEnum.Atk, constants.BaseAtk);
        properties.Add(EquipmentEnum.HP, constants.BaseHp);
    }
}
