using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Bench;

/// <summary>Measures the hangar of a player with a full bag.</summary>
internal static class HangarMeasurement
{
    private const int Pieces = 500;
    private const int FramesUntilRest = 120;
    private const int Plenty = 100_000_000;
    private const int Alloy = 2001;

    private static readonly RedDotType[] Following = [RedDotType.EP_SlotUpLevel, RedDotType.Ship_UpLevel, RedDotType.Wingman_UPLevel, RedDotType.EP_Check];

    /// <summary>Buys one level after another, as a held button does: the level is paid, shown and heard, the player's power is counted again, and the red dots are updated.</summary>
    public static Action PrepareLevel()
    {
        var game = new FlownGame();
        KnownPlayer.Midway.Load();
        var kinds = EquipmentDictionary.GetParamList();
        for (var i = 0; i < Pieces; i++)
            EquipmentControl.I.AddEquipment(kinds[i % kinds.Count].id);
        foreach (var item in (int[])[Gold, Alloy])
            UserItemControl.I.AddItem(item, Plenty, ItemWayInfo.Default, autoConsume: false);
        var window = FerroxEntry.GetModule<UIModule>().Show<ShipCustomUI>()!;
        game.Rest(FramesUntilRest);
        var ship = PlayerShipControl.I.GetShipData(window.Unit!.Id)!;
        return () =>
        {
            // A ship has fewer levels than the measurement has rounds, so each round begins at level 1.
            ship.Level = 1;
            window.Get<Button>("btnUpLevel").Clicked.Invoke();
            Array.ForEach(Following, static type => RedDotCtr.I.NotifyAll(type));
            game.Rest(1);
        };
    }
}
