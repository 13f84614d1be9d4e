using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class EquipmentExamples : WindowExamples
{
    private const int GlowingRarity = 6;
    private const int Frames = 30;
    private const int FramesUntilNoticesGone = 150;

    protected override IEnumerable<WindowExample> All =>
    [
        For<EquipmentUI>(New, frames: Frames),
        For<EquipmentUI>(Midway, frames: Frames),
        For<EquipmentUI>(Midway, given: TakeOffHalfEquipment, frames: Frames),
        .. new[] { 3, 10, 25 }.Select(static frames => For<EquipmentUI>(Midway, then: WearFirstPiece, frames: frames)),
        For<EquipmentUI>(Midway, then: static screen => screen.Get<Button>("btn_upLevel").OnSubmit(), frames: 60),
        For<EquipmentUI>(Midway, then: static screen => screen.Get<Button>("btn_decompose").OnSubmit(), frames: 60),
        For<EquipmentUI>(Owner, given: WearBestEquipment, frames: FramesUntilNoticesGone),
        For<EquipDetalUI>(New, [EquipmentDictionary.GetParamList()[0]]),
        Detail(Midway, static () => EquipmentControl.I.GetSortedLstByPart(0)[0], true, false, false, true),
        Detail(Owner, static () => EquipmentControl.I.GetSortedLstByPart(0)[17], false, false, false, false),
        Detail(Owner, GetUpgradedGun, false, true),
        For<EquipAtkDetalUI>(New),
        For<EquipAtkDetalUI>(Owner),
    ];

    private static void WearFirstPiece(EquipmentUI screen) => screen.SwitchOrWearEquip(EquipmentControl.I.GetSortedLstByPart(0)[0]);

    private static void TakeOffHalfEquipment()
    {
        foreach (var piece in EquipmentControl.I.CurrentEquipment.Where(static (_, slot) => slot % 2 == 0).OfType<EquipmentRunTimeData>().ToArray())
            EquipmentControl.I.UnEqiupEquipment(piece);
    }

    private static void WearBestEquipment()
    {
        foreach (var row in EquipmentDictionary.GetParamList().Where(static row => row.Rare == GlowingRarity).DistinctBy(static row => row.part))
        {
            EquipmentControl.I.AddEquipment(row.id);
            EquipmentControl.I.SwitchEquipids(EquipmentControl.I.GetAllEquipment().Values.Last());
        }
    }

    private static EquipmentRunTimeData GetUpgradedGun()
    {
        var gun = EquipmentControl.I.CurrentEquipment[0]!;
        gun.Level = gun.equipment.Level / 2;
        return gun;
    }

    private static WindowExample Detail(SamplePlayer player, Func<EquipmentRunTimeData> find, params object[] flags)
    {
        object?[] arguments = [null, .. flags];
        return For<EquipDetalUI>(player, arguments, () => arguments[0] = find()) with { Behind = typeof(EquipmentUI) };
    }
}
