namespace Proj_pavik;

/// <summary>What a military rank gives, in the order in which it is listed everywhere.</summary>
internal static class MilitaryGains
{
    /// <summary>Attack and health, and of the others those that the rank has.</summary>
    public static IEnumerable<(EquipmentEnum Kind, int Value)> Of(military rank)
        => new[]
        {
            (EquipmentEnum.Atk, rank.AddATK), (EquipmentEnum.HP, rank.AddHP),
            (EquipmentEnum.WingmanAttackPlus, rank.WingmanATK), (EquipmentEnum.AtkPer, rank.AddAtkPer), (EquipmentEnum.HPPer, rank.AddHPPer),
        }.Where(static (gain, place) => place < 2 || gain.Item2 > 0);
}
