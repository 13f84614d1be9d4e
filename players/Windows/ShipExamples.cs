/*
 * Supplies sample screens for getting, inspecting, upgrading and ranking up ships and wingmen.
 * Windows differ in what they accept: some take a table row, which the two argument helpers look
 * up, others take the bare id beside the item type. Ship ids and row ids are separate numbers and
 * must not be mixed. The rank examples also set slots beforehand and press the charge button
 * afterwards.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class ShipExamples : WindowExamples
{
    private const int LamplighterRowId = 50101;
    /// <summary>
    /// Row of this ship at its lowest star used here; the ship itself has the id 50002.
    /// </summary>
    private const int KestrelRowId = 50102;
    private const int KestrelShipId = 50002;
    private const int AnvilRowId = 50104;
    /// <summary>
    /// Adding this to a row id gives the same ship one star higher. For example, 50101 + 100 is row
    /// 50201, and 50104 + 8 * 100 is row 50904.
    /// </summary>
    private const int RowIdsPerStar = 100;
    private const int BobbinWingmanId = 1;
    private const int OldBellWingmanId = 4;

    /// <summary>
    /// Both kinds of id occur below: PlayerDetalUI gets row ids such as 50102, while
    /// ShipMegaEvolveUI gets the ship id 50002.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<GetShipUI>(Beginner, GetShipWindowArguments(LamplighterRowId)),
        For<GetShipUI>(Beginner, GetWingmanWindowArguments(BobbinWingmanId)),
        For<GetShipUI>(MaxedOut, GetShipWindowArguments(AnvilRowId)),
        For<GetShipUI>(MaxedOut, GetWingmanWindowArguments(OldBellWingmanId)),
        For<AdvancedSuccessUI>(Beginner, GetShipWindowArguments(LamplighterRowId + RowIdsPerStar)),
        For<AdvancedSuccessUI>(Midway, GetWingmanWindowArguments(BobbinWingmanId)),
        For<AdvancedSuccessUI>(MaxedOut, GetShipWindowArguments(AnvilRowId + 8 * RowIdsPerStar)),
        For<AdvancedSuccessUI>(MaxedOut, GetWingmanWindowArguments(OldBellWingmanId)),
        For<PlayerDetalUI>(Beginner, [STRItemType.PlayerShip, KestrelRowId, 0]),
        For<PlayerDetalUI>(Midway, [STRItemType.PlayerShip, KestrelRowId, 0]),
        For<PlayerDetalUI>(MaxedOut, [STRItemType.PlayerShip, KestrelRowId, 0]),
        For<PlayerDetalUI>(Beginner, [STRItemType.PlayerShip, LamplighterRowId + RowIdsPerStar, 1]),
        For<PlayerDetalUI>(MaxedOut, [STRItemType.PlayerShip, KestrelRowId + 9 * RowIdsPerStar, 1]),
        For<PlayerDetalUI>(Midway, [STRItemType.WingMan, BobbinWingmanId, 1]),
        For<ShipMegaEvolveUI>(Beginner, [STRItemType.PlayerShip, KestrelShipId]),
        For<ShipMegaEvolveUI>(MaxedOut, [STRItemType.PlayerShip, KestrelShipId]),
        For<ShipMegaEvolveUI>(Midway, [STRItemType.WingMan, BobbinWingmanId]),
        // Shows how a slot lights up, and how a new rank is presented.
        For<ShipMegaEvolveUI>(MaxedOut, [STRItemType.PlayerShip, KestrelShipId], static () => SetRankSlots(slots: 1), PressCharge, frames: 25),
        For<ShipMegaEvolveUI>(MaxedOut, [STRItemType.PlayerShip, KestrelShipId], static () => SetRankSlots(slots: 1), PressCharge, frames: 40),
        For<ShipMegaEvolveUI>(MaxedOut, [STRItemType.PlayerShip, KestrelShipId], static () => SetRankSlots(slots: 3), PressCharge, frames: 40),
        For<ShipUpStarUI>(Beginner, GetShipWindowArguments(KestrelRowId)),
        For<ShipUpStarUI>(Midway, GetShipWindowArguments(KestrelRowId)),
        For<ShipUpStarUI>(Midway, GetWingmanWindowArguments(BobbinWingmanId)),
        For<ShipUpStarUI>(MaxedOut, GetShipWindowArguments(LamplighterRowId), then: static window => window.Get<Button>("Btn_Left").OnSubmit()),
    ];

    private static void SetRankSlots(int slots)
    {
        // The player of these examples is maxed out, so the rank goes back to 0 before the slots
        // are set. The press then starts from a known state, with one or three slots filled.
        ShipRankControl.I.SetShipRankLevel(STRItemType.PlayerShip, KestrelShipId, 0);
        ShipRankControl.I.SetShipSlotLevel(STRItemType.PlayerShip, KestrelShipId, slots);
    }

    /// <summary>
    /// Runs once the window is open; the example's frame count then decides which moment after the
    /// press is seen.
    /// </summary>
    private static void PressCharge(ShipMegaEvolveUI window) => window.Get<Button>("Btn_Charge").OnSubmit();

    /// <summary>
    /// Expects a row id such as 50102. The window receives the row found, not the number.
    /// </summary>
    private static object?[] GetShipWindowArguments(int row) => [STRItemType.PlayerShip, PlayerShipDictionary.GetParam(row)];

    /// <summary>
    /// Wingmen are looked up in their own table, where small ids such as 1 and 4 are the row ids.
    /// </summary>
    private static object?[] GetWingmanWindowArguments(int row) => [STRItemType.WingMan, WingmanDictionary.GetParam(row)];
}
