/*
 * Lists the hangar's windows: ships and wingmen for New, Midway and Owner, then details of one
 * ship and one wingman. New sees ShipCustomUI twice, the second time with another ship selected
 * beforehand.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class HangarExamples : WindowExamples
{
    private const int Kestrel = 50002;
    private const int ThistlesPlace = 2;
    private const int OldBell = 4;
    private const int LastOne = 1;

    /// <summary>
    /// The two detail rows are looked up whenever this is read, so their tables must be loaded by
    /// then.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<ShipCustomUI>(New, frames: 60),
        For<ShipCustomUI>(New, given: static () => PlayerShipControl.I.SetCurSelectShip(ThistlesPlace), frames: 60),
        For<ShipCustomUI>(Midway, frames: 60),
        For<ShipCustomUI>(Owner, frames: 60),
        For<WingmanCustomUI>(New, [LastOne], frames: 60),
        For<WingmanCustomUI>(Midway, [LastOne], frames: 60),
        For<WingmanCustomUI>(Owner, [LastOne], frames: 60),
        For<WingmanDetalUI>(New, [STRItemType.PlayerShip, ShipShowDataDictionary.GetParam(Kestrel)]),
        For<WingmanDetalUI>(Owner, [STRItemType.WingMan, WingmanDictionary.GetParam(OldBell)]),
    ];
}
