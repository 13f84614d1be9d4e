using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class ShipExamples : WindowExamples
{
    private const int Lamplighter = 50101;
    private const int Kestrel = 50102;
    private const int KestrelShipId = 50002;
    private const int Anvil = 50104;
    private const int RowsPerStar = 100;
    private const int Bobbin = 1;
    private const int OldBell = 4;

    protected override IEnumerable<WindowExample> All =>
    [
        For<GetShipUI>(New, Ship(Lamplighter)),
        For<GetShipUI>(New, Wingman(Bobbin)),
        For<GetShipUI>(Owner, Ship(Anvil)),
        For<GetShipUI>(Owner, Wingman(OldBell)),
        For<AdvancedSuccessUI>(New, Ship(Lamplighter + RowsPerStar)),
        For<AdvancedSuccessUI>(Midway, Wingman(Bobbin)),
        For<AdvancedSuccessUI>(Owner, Ship(Anvil + 8 * RowsPerStar)),
        For<AdvancedSuccessUI>(Owner, Wingman(OldBell)),
        For<PlayerDetalUI>(New, [STRItemType.PlayerShip, Kestrel, 0]),
        For<PlayerDetalUI>(Midway, [STRItemType.PlayerShip, Kestrel, 0]),
        For<PlayerDetalUI>(Owner, [STRItemType.PlayerShip, Kestrel, 0]),
        For<PlayerDetalUI>(New, [STRItemType.PlayerShip, Lamplighter + RowsPerStar, 1]),
        For<PlayerDetalUI>(Owner, [STRItemType.PlayerShip, Kestrel + 9 * RowsPerStar, 1]),
        For<PlayerDetalUI>(Midway, [STRItemType.WingMan, Bobbin, 1]),
        For<ShipMegaEvolveUI>(New, [STRItemType.PlayerShip, KestrelShipId]),
        For<ShipMegaEvolveUI>(Owner, [STRItemType.PlayerShip, KestrelShipId]),
        For<ShipMegaEvolveUI>(Midway, [STRItemType.WingMan, Bobbin]),
        // Shows how a slot lights up, and how a new rank is presented.
        For<ShipMegaEvolveUI>(Owner, [STRItemType.PlayerShip, KestrelShipId], static () => SetRankSlots(slots: 1), Charge, frames: 25),
        For<ShipMegaEvolveUI>(Owner, [STRItemType.PlayerShip, KestrelShipId], static () => SetRankSlots(slots: 1), Charge, frames: 40),
        For<ShipMegaEvolveUI>(Owner, [STRItemType.PlayerShip, KestrelShipId], static () => SetRankSlots(slots: 3), Charge, frames: 40),
        For<ShipUpStarUI>(New, Ship(Kestrel)),
        For<ShipUpStarUI>(Midway, Ship(Kestrel)),
        For<ShipUpStarUI>(Midway, Wingman(Bobbin)),
        For<ShipUpStarUI>(Owner, Ship(Lamplighter), then: static window => window.Get<Button>("Btn_Left").OnSubmit()),
    ];

    private static void SetRankSlots(int slots)
    {
        ShipRankControl.I.SetShipRankLevel(STRItemType.PlayerShip, KestrelShipId, 0);
        ShipRankControl.I.SetShipSlotLevel(STRItemType.PlayerShip, KestrelShipId, slots);
    }

    private static void Charge(ShipMegaEvolveUI window) => window.Get<Button>("Btn_Charge").OnSubmit();

    private static object?[] Ship(int row) => [STRItemType.PlayerShip, PlayerShipDictionary.GetParam(row)];

    private static object?[] Wingman(int row) => [STRItemType.WingMan, WingmanDictionary.GetParam(row)];
}
