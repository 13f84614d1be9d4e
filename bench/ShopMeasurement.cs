using Proj_pavik;

namespace Pavik.Bench;

/// <summary>What somebody who owns everything buys, from the press to the disk.</summary>
internal static class ShopMeasurement
{
    public static Action PrepareBoxes() => Prepare(static () => StoreControl.I.OpenSupplyBox(SupplyType.Ultimate, 10), StrConst.SupplyCountLarge, 10);

    public static Action PrepareProduct()
    {
        const int PackOfPlans = 1;
        return Prepare(static () => PriceButton.Press(PackOfPlans), $"{StrConst.ProductBought}{PackOfPlans}", 1);
    }

    private static Action Prepare(Action buy, string counter, int count)
    {
        var game = new FlownGame();
        KnownPlayer.Owner.Load();
        DataManagerPool.SetDisableGlobalSave(false);
        game.Rest(1);
        return () =>
        {
            var before = PlayDataControl.I.GetData(counter);
            buy();
            if (PlayDataControl.I.GetData(counter) != before + count)
                throw new InvalidOperationException($"\"{counter}\" does not count what was bought.");
            // The next one waits until what came is out of the way, the pressed button among it.
            TempDataManager.Instance.GetMyTempPackages().Clear();
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            game.Rest(1);
        };
    }
}
