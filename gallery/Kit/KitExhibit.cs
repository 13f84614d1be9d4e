/*
 * Prepares a sample player's purse, then builds, photographs and closes one KitPage for each entry
 * of KitSections.Pages. The purse comes first because the buttons with prices are filled while a
 * page is built.
 */
using Proj_pavik;
using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>Shows the whole kit, the parts that windows are made of, with its measures.</summary>
internal sealed class KitExhibit() : Exhibit("UI", "kit")
{
    private const int FramesUntilShown = 45;

    public override bool FillsWholeSheets => true;

    public override SKSizeI MaxPictureSize => Sheet.FullPictureSize;

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        SamplePlayer.Midway.LoadAndDisableSaving();
        CareerSimulator.ReceiveItems([new UserItemData(Currency.Gold, KitSections.SamplePrice)]);
        // Takes diamonds away, so that the button "Short" has a price that cannot be paid.
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [Currency.Diamonds, int.MaxValue], showLack: false);
        foreach (var shelves in KitSections.Pages)
        {
            var page = new KitPage(shelves);
            // Lets the layout settle before Height is read.
            studio.RunFrames(FramesUntilShown);
            yield return new Picture(Name, "", studio.TakeLargePicture(page.Height));
            page.Close();
        }
    }
}
