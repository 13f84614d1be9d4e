/*
 * Lists the equipment screen and the detail windows of single pieces. The given steps change what
 * the sample player wears through EquipmentControl, and the then steps press buttons or swap a
 * piece on the open screen. Detail windows need a piece that can be looked up only once the
 * player's data is in place, so CreateDetailExample fills in that argument late.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class EquipmentExamples : WindowExamples
{
    private const int GlowingRarity = 6;
    private const int FramesUntilShown = 30;
    private const int FramesUntilNoticesGone = 150;

    /// <summary>
    /// Swapping the first piece appears three times, after 3, 10 and 25 frames, to show different
    /// moments of the same change.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<EquipmentUI>(Beginner, frames: FramesUntilShown),
        For<EquipmentUI>(Midway, frames: FramesUntilShown),
        For<EquipmentUI>(Midway, given: UnequipHalf, frames: FramesUntilShown),
        .. new[] { 3, 10, 25 }.Select(static frames => For<EquipmentUI>(Midway, then: EquipFirstPiece, frames: frames)),
        For<EquipmentUI>(Midway, then: static screen => screen.Get<Button>("btn_upLevel").OnSubmit(), frames: 60),
        For<EquipmentUI>(Midway, then: static screen => screen.Get<Button>("btn_decompose").OnSubmit(), frames: 60),
        For<EquipmentUI>(MaxedOut, given: EquipBestPieces, frames: FramesUntilNoticesGone),
        For<EquipDetalUI>(Beginner, [EquipmentDictionary.GetParamList()[0]]),
        CreateDetailExample(Midway, static () => EquipmentControl.I.GetSortedLstByPart(0)[0], true, false, false, true),
        CreateDetailExample(MaxedOut, static () => EquipmentControl.I.GetSortedLstByPart(0)[17], false, false, false, false),
        CreateDetailExample(MaxedOut, SetEquippedGunToHalfLevel, false, true),
        For<EquipAtkDetalUI>(Beginner),
        For<EquipAtkDetalUI>(MaxedOut),
    ];

    private static void EquipFirstPiece(EquipmentUI screen) => screen.SwitchOrWearEquip(EquipmentControl.I.GetSortedLstByPart(0)[0]);

    private static void UnequipHalf()
    {
        // Takes off the pieces in slots 0, 2, 4 and so on; OfType skips empty slots. ToArray
        // finishes reading the equipment before the loop starts to change it.
        foreach (var piece in EquipmentControl.I.CurrentEquipment.Where(static (_, slot) => slot % 2 == 0).OfType<EquipmentRunTimeData>().ToArray())
            EquipmentControl.I.UnEqiupEquipment(piece);
    }

    private static void EquipBestPieces()
    {
        // Keeps the first row of the highest rarity used here for each part, so no slot is
        // equipped twice.
        foreach (var row in EquipmentDictionary.GetParamList().Where(static row => row.Rare == GlowingRarity).DistinctBy(static row => row.part))
        {
            EquipmentControl.I.AddEquipment(row.id);
            // Counts on the piece just added being the last in the collection.
            EquipmentControl.I.SwitchEquipids(EquipmentControl.I.GetAllEquipment().Values.Last());
        }
    }

    /// <summary>
    /// Serves as the find step of an example, so it changes the gun as well as returning it. The
    /// division drops the remainder: an equipment.Level of 25 gives 12. Slot 0 must not be empty.
    /// </summary>
    private static EquipmentRunTimeData SetEquippedGunToHalfLevel()
    {
        var gun = EquipmentControl.I.CurrentEquipment[0]!;
        gun.Level = gun.equipment.Level / 2;
        return gun;
    }

    private static WindowExample CreateDetailExample(SamplePlayer player, Func<EquipmentRunTimeData> find, params object[] flags)
    {
        // The first place stays null until the given step puts the piece there. This relies on the
        // example holding this very array and reading it after that step.
        object?[] arguments = [null, .. flags];
        return For<EquipDetalUI>(player, arguments, () => arguments[0] = find()) with { BackgroundWindow = typeof(EquipmentUI) };
    }
}
