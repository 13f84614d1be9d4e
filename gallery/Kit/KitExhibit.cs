using Proj_pavik;
using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>Shows the whole kit, the parts that windows are made of, with its measures.</summary>
internal sealed class KitExhibit() : Exhibit("UI", "kit")
{
    private const int FramesUntilShown = 45;

    public override bool IsLong => true;

    public override SKSizeI Room => Sheet.Whole;

    public override IEnumerable<Picture> Show(Studio studio)
    {
        KnownPlayer.Midway.Load();
        Career.Receive([new UserItemData(Currency.Gold, KitShelves.Price)]);
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [Currency.Diamonds, int.MaxValue], showLack: false);
        foreach (var shelves in KitShelves.Pages)
        {
            var page = new KitPage(shelves);
            studio.Run(FramesUntilShown);
            yield return new Picture(Name, "", studio.TakeLargePicture(page.Height));
            page.Close();
        }
    }
}
