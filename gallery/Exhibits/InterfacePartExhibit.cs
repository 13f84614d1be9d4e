/*
 * Takes one picture per shipped language of something that a pair of actions shows and hides. The
 * list in All supplies the pairs, and TakePictures runs show, waits, takes the picture and runs
 * hide before it goes on to the next language.
 */
using VexaSDK;

namespace Pavik.Gallery;

/// <summary>Shows a part of the interface that isn't a window of its own, and that the game shows by a method call.</summary>
internal sealed class InterfacePartExhibit(string name, Action show, Action hide) : Exhibit("UI", name)
{
    private const int FramesUntilShown = 45;

    /// <summary>
    /// Entries may have the same name, as the two for ConfirmUI do; they then share a sheet when
    /// asked for by that name.
    /// </summary>
    public static IEnumerable<InterfacePartExhibit> All =>
    [
        new("ConfirmUI", static () => ConfirmTips.ShowConfirm(FerroxLang.Get("FX.SavedDataTemporary"), "Confirm", null), ConfirmTips.CloseConfirm),
        new("ConfirmUI", static () => SDKToolManager.Instance.ShowExitDialog(), ConfirmTips.CloseConfirm),
        new("LoadingUI", ConfirmTips.ShowLoadingUI, ConfirmTips.CloseLoadingUI),
        new("Toasts",
            static () => ToastView.Show(FerroxLang.Get("Sdk_NoAdsTips")),
            static () => Runtime.Current.Scenes.FindActiveObject("Toasts")?.DestroyNow()),
        .. LogoutPanelExhibits.All,
        .. RatingPromptExhibits.All,
    ];

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        foreach (var language in Languages.Shipped)
        {
            // Has to come before show, whose actions look up their texts only when they run.
            Languages.Choose(language);
            studio.RefreshHomeScreen();
            show();
            studio.RunFrames(FramesUntilShown);
            yield return new Picture(Name, $"{language}", studio.TakePicture());
            hide();
            studio.RunFrames();
        }
    }
}
