using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Gallery;

/// <summary>Shows a window after it has opened, in each language.</summary>
/// <param name="bundle">The bundle that holds the window's template.</param>
internal sealed class WindowExhibit(string bundle, WindowExample example) : Exhibit(FolderOf(bundle), example.Window.Name)
{
    private const int FramesToFill = 10;
    private const int FramesToEnd = 90;

    private static bool IsSomethingToCome
        => TempDataManager.Instance.GetMyTempPackages().Exists(static reward => reward.Window is { } window && window != typeof(UniversalRewardUI));

    public override IEnumerable<Picture> Show(Studio studio)
    {
        foreach (var language in Languages.Shipped)
        {
            Languages.Choose(language);
            example.Prepare();
            studio.ShowHomeAnew();
            if (example.OpenBehind() is { } behind)
            {
                studio.RunUntil(() => behind.isInstance);
                studio.Run(FramesToFill);
            }

            var window = example.Open()!;
            studio.RunUntil(() => window.isInstance || window.m_isDispose);
            if (!window.isInstance)
                throw new FerroxException("The window does not open.");
            example.Then?.Invoke(window);
            studio.Run(example.Frames);
            var isOnlyOne = !Languages.Matter(window.gameObject);
            var picture = new Picture(Name, isOnlyOne ? $"{example.Player}" : $"{example.Player}, {language}", studio.TakePicture())
            {
                Faults = [.. TemplateCheck.FaultsToTouch(window), .. TemplateCheck.FaultsToRead(window)],
            };
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            // Waits for rewards that the window has kept for later, because they would otherwise cover the next picture.
            studio.RunUntil(static () => !IsSomethingToCome, FramesToEnd);
            FerroxEntry.GetModule<UIModule>().CloseAllNow();
            studio.Run();
            yield return picture with { Faults = [.. studio.TakeLoggedFaults(), .. picture.Faults] };
            if (isOnlyOne)
                yield break;
        }
    }
}
