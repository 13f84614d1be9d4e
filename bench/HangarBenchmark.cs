using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Bench;

/// <summary>Measures the hangar of a player with a full bag.</summary>
internal static class HangarBenchmark
{
    private const int EquipmentCount = 500;
    private const int FramesUntilIdle = 120;
    private const int CurrencyAmount = 100_000_000;
    private const int AlloyItemId = 2001;

    private static readonly RedDotType[] UpdatedRedDots = [RedDotType.EP_SlotUpLevel, RedDotType.Ship_UpLevel, RedDotType.Wingman_UPLevel, RedDotType.EP_Check];

    /// <summary>Buys one level after another, as a held button does, and counts the player's power and the red dots again each time.</summary>
    public static Action PrepareLevelUp()
    {
        var game = new HeadlessGame();
        SamplePlayer.Midway.LoadAndDisableSaving();
        var kinds = EquipmentDictionary.GetParamList();
        for (var i = 0; i < EquipmentCount; i++)
            EquipmentControl.I.AddEquipment(kinds[i % kinds.Count].id);
        foreach (var item in (int[])[Gold, AlloyItemId])
            UserItemControl.I.AddItem(item, CurrencyAmount, ItemWayInfo.Default, autoConsume: false);
        var window = FerroxEntry.GetModule<UIModule>().Show<ShipCustomUI>()!;
        game.RunIdleFrames(FramesUntilIdle);
        var ship = PlayerShipControl.I.GetShipData(window.SelectedUnit!.Id)!;
        return () =>
        {
            // A ship has fewer levels than the measurement has rounds, so each round begins at level 1.
            ship.Level = 1;
            window.Get<Button>("btnUpLevel").Clicked.Invoke();
            Array.ForEach(UpdatedRedDots, static type => RedDotCtr.I.NotifyAll(type));
            game.RunIdleFrames(1);
        };
    }
}
