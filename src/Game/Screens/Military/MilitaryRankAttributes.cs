namespace Proj_pavik;

/// <summary>Lists the attributes that a military rank gives, in the order in which all windows show them.</summary>
internal static class MilitaryRankAttributes
{
    /// <summary>Returns attack and health in any case, and the other attributes only if the rank gives some of them.</summary>
    public static IEnumerable<(EquipmentEnum Kind, int Value)> Of(military rank)
        => new[]
        {
            (EquipmentEnum.Atk, rank.AddATK), (EquipmentEnum.HP, rank.AddHP),
            (EquipmentEnum.WingmanAttackPlus, rank.WingmanATK), (EquipmentEnum.AtkPer, rank.AddAtkPer), (EquipmentEnum.HPPer, rank.AddHPPer),
        }.Where(static (gain, place) => place < 2 || gain.Item2 > 0);
}
