using Ferrox;
using Pavik.Gallery;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Ten boxes of somebody who owns everything, from the press to the disk.</summary>
internal static class BoxMeasurement
{
    public static Action Prepare()
    {
        var game = new FlownGame();
        KnownPlayer.Owner.Load();
        DataManagerPool.SetDisableGlobalSave(false);
        game.Rest(1);
        return static () =>
        {
            var opened = PlayDataControl.I.GetData(StrConst.SupplyCountLarge);
            StoreControl.I.OpenSupplyBox(SupplyType.Ultimate, 10);
            if (PlayDataControl.I.GetData(StrConst.SupplyCountLarge) != opened + 10)
                throw new InvalidOperationException("The boxes stay closed.");
            // The next ten wait until these are out of the way.
            TempDataManager.Instance.GetMyTempPackages().Clear();
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
        };
    }
}
