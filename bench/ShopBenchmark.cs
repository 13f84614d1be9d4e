using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures purchases of a player who owns everything, from the press to the disk.</summary>
internal static class ShopBenchmark
{
    public static Action PrepareBoxPurchase() => Prepare(static () => StoreControl.I.OpenSupplyBox(SupplyType.Ultimate, 10), StrConst.SupplyCountLarge, 10);

    public static Action PrepareProductPurchase()
    {
        const int PackOfPlans = 1;
        return Prepare(static () => PurchaseSimulator.Buy(PackOfPlans), $"{StrConst.ProductBoughtCountPrefix}{PackOfPlans}", 1);
    }

    private static Action Prepare(Action buy, string counter, int count)
    {
        var game = new HeadlessGame();
        SamplePlayer.MaxedOut.LoadAndDisableSaving();
        DataManagerPool.SetDisableGlobalSave(false);
        game.RunIdleFrames(1);
        return () =>
        {
            var before = PlayDataControl.I.GetData(counter);
            buy();
            if (PlayDataControl.I.GetData(counter) != before + count)
                throw new InvalidOperationException($"\"{counter}\" does not count what was bought.");
            // Clears away the rewards, the windows and the pressed button before the next purchase.
            TempDataManager.Instance.GetMyTempPackages().Clear();
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            game.RunIdleFrames(1);
        };
    }
}
