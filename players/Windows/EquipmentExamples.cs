using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

public sealed class EquipmentExamples : WindowExamples
{
    private const int Glowing = 6;
    private const int Frames = 30;
    private const int UntilNoticesAreGone = 150;

    protected override IEnumerable<WindowExample> All =>
    [
        For<EquipmentUI>(New, frames: Frames),
        For<EquipmentUI>(Midway, frames: Frames),
        For<EquipmentUI>(Midway, given: TakeOffHalf, frames: Frames),
        .. new[] { 3, 10, 25 }.Select(static frames => For<EquipmentUI>(Midway, then: WearFirst, frames: frames)),
        For<EquipmentUI>(Midway, then: static screen => screen.Get<Button>("btn_upLevel").OnSubmit(), frames: 60),
        For<EquipmentUI>(Midway, then: static screen => screen.Get<Button>("btn_decompose").OnSubmit(), frames: 60),
        For<EquipmentUI>(Owner, given: WearTheBest, frames: UntilNoticesAreGone),
        For<EquipDetalUI>(New, [EquipmentDictionary.GetParamList()[0]]),
        Detail(Midway, static () => EquipmentControl.I.GetSortedLstByPart(0)[0], true, false, false, true),
        Detail(Owner, static () => EquipmentControl.I.GetSortedLstByPart(0)[17], false, false, false, false),
        Detail(Owner, GrownGun, false, true),
        For<EquipAtkDetalUI>(New),
        For<EquipAtkDetalUI>(Owner),
    ];

    private static void WearFirst(EquipmentUI screen) => screen.SwitchOrWearEquip(EquipmentControl.I.GetSortedLstByPart(0)[0]);

    private static void TakeOffHalf()
    {
        foreach (var piece in EquipmentControl.I.CurrentEquipment.Where(static (_, slot) => slot % 2 == 0).OfType<EquipmentRunTimeData>().ToArray())
            EquipmentControl.I.UnEqiupEquipment(piece);
    }

    private static void WearTheBest()
    {
        foreach (var row in EquipmentDictionary.GetParamList().Where(static row => row.Rare == Glowing).DistinctBy(static row => row.part))
        {
            EquipmentControl.I.AddEquipment(row.id);
            EquipmentControl.I.SwitchEquipids(EquipmentControl.I.GetAllEquipment().Values.Last());
        }
    }

    private static EquipmentRunTimeData GrownGun()
    {
        var gun = EquipmentControl.I.CurrentEquipment[0]!;
        gun.Level = gun.equipment.Level / 2;
        return gun;
    }

    private static WindowExample Detail(KnownPlayer player, Func<EquipmentRunTimeData> find, params object[] flags)
    {
        object?[] arguments = [null, .. flags];
        return For<EquipDetalUI>(player, arguments, () => arguments[0] = find()) with { Behind = typeof(EquipmentUI) };
    }
}
