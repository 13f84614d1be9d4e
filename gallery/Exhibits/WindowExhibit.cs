/*
 * Opens one example window in each shipped language, photographs it and hands back the picture
 * with its errors. TakePictures is an iterator, so a round runs only when the caller asks for the
 * next picture, and the window is closed before the picture is handed over. The errors come from
 * validators that need the open window and from the log, which is drained after closing.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Gallery;

/// <summary>Shows a window after it has opened, in each language.</summary>
/// <param name="bundle">The bundle that holds the window's template.</param>
internal sealed class WindowExhibit(string bundle, WindowExample example) : Exhibit(GetSourceFolder(bundle), example.WindowType.Name)
{
    private const int FramesUntilFilled = 10;
    private const int MaxRewardWaitFrames = 90;

    /// <summary>
    /// A reward that is reserved for UniversalRewardUI, or for no window, does not count.
    /// </summary>
    private static bool HasPendingReward => TempDataManager.Instance.GetMyTempPackages().Exists(
        static reward => reward.ReservingWindowType is { } window && window != typeof(UniversalRewardUI));

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        foreach (var language in Languages.Shipped)
        {
            Languages.Choose(language);
            example.Prepare();
            studio.RefreshHomeScreen();
            if (example.OpenBackgroundWindow() is { } behind)
            {
                studio.RunUntil(() => behind.isInstance);
                studio.RunFrames(FramesUntilFilled);
            }

            var window = example.Open()!;
            // A window that disposes of itself while opening ends the wait too and leads to the
            // exception.
            studio.RunUntil(() => window.isInstance || window.m_isDispose);
            if (!window.isInstance)
                throw new FerroxException("The window does not open.");
            example.AfterOpen?.Invoke(window);
            studio.RunFrames(example.FramesUntilShown);
            // Asked while the window still exists. If nothing in it depends on the language, the
            // first picture stands for all.
            var isOnlyOne = !Languages.DependsOnLanguage(window.gameObject);
            var picture = new Picture(Name, isOnlyOne ? $"{example.Player}" : $"{example.Player}, {language}", studio.TakePicture())
            {
                Errors = [.. WindowValidator.FindInteractionErrors(window), .. WindowValidator.FindTextErrors(window)],
            };
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            // Waits for rewards that the window has kept for later, because they would otherwise cover the next picture.
            studio.RunUntil(static () => !HasPendingReward, MaxRewardWaitFrames);
            // Rewards can open windows during the wait, so everything is closed again.
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            studio.RunFrames();
            yield return picture with { Errors = [.. studio.DrainLoggedErrors(), .. picture.Errors] };
            if (isOnlyOne)
                yield break;
        }
    }
}
