using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Gallery;

/// <summary>Shows a guide as a new player sees it: each step on top of the screen that it explains, and what opens when the player follows the step.</summary>
internal sealed class GuideExhibit(GuideGroup guide) : Exhibit("Guides", $"Guide{guide.id}")
{
    private const int MaxFramesUntilNextStep = 600;
    private const int FramesUntilFilled = 40;

    /// <summary>All guides that begin on the home screen. The one about the preparation for a battle follows another guide, and is shown with it.</summary>
    public static IEnumerable<GuideExhibit> All
        => GuideGroupDictionary.GetParamList()
            .Where(static guide => guide.id != NewPlayerSimulator.PreparationGuideId)
            .Select(static guide => new GuideExhibit(guide));

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        foreach (var language in Languages.Shipped)
        {
            Languages.Choose(language);
            NewPlayerSimulator.PrepareForGuide(guide);
            RiRodiDoruRadudu.Instance.OpenGuide = true;
            ComeHome(studio);
            while (AdvanceToNextStep(studio))
            {
                studio.RunFrames(FramesUntilFilled);
                var window = FerroxEntry.GetModule<UIModule>().GetUI<GuideUI>()!;
                var step = ShownStep!.id;
                yield return new Picture(Name, $"{step}, {language}", studio.TakePicture())
                {
                    Errors = [.. WindowValidator.FindInteractionErrors(window), .. WindowValidator.FindTextErrors(window)],
                };
                studio.Tap(window.Get("ClickButton"));
                if (!studio.RunUntil(() => ShownStep?.id != step, MaxFramesUntilNextStep))
                    throw new FerroxException($"The guide stays at step {step}, although its target was tapped.");
            }

            RiRodiDoruRadudu.Instance.OpenGuide = false;
            ComeHome(studio);
        }
    }

    private static GuideConfig? ShownStep => FerroxEntry.GetModule<UIModule>().GetUI<GuideUI>()?.VisibleStep;

    private static bool AdvanceToNextStep(Studio studio)
    {
        while (studio.RunUntil(static () => ShownStep is not null || NewPlayerSimulator.ButtonBeforeGuide is not null, MaxFramesUntilNextStep)
            && ShownStep is null)
            studio.Tap(NewPlayerSimulator.ButtonBeforeGuide!);
        return ShownStep is not null;
    }

    private static void ComeHome(Studio studio)
    {
        // Goes home in any case, because some guides end in a battle.
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        studio.ComeHome();
    }
}
