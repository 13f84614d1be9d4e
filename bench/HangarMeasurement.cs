using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>The hangar of a player with a full bag.</summary>
internal static class HangarMeasurement
{
    private const int Pieces = 500;
    private const int FramesUntilRest = 120;
    private const int Plenty = 100_000_000;
    private const int Gold = 1001, Alloy = 2001;

    private static readonly RedDotType[] Following = [RedDotType.EP_SlotUpLevel, RedDotType.Ship_UpLevel, RedDotType.Wingman_UPLevel, RedDotType.EP_Check];

    /// <summary>A held button buys a level: it is paid, shown and sounds, the player's power is counted anew, and all red dots look again.</summary>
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
            // There are fewer levels than rounds.
            ship.Level = 1;
            window.Get<Button>("btnUpLevel").Clicked.Invoke();
            Array.ForEach(Following, static type => RedDotCtr.I.NotifyAll(type));
            game.Rest(1);
        };
    }
}
