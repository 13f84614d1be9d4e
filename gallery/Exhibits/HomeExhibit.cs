using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows the home screen as the player finds it, or else its planets, each of them on every track.</summary>
internal sealed class HomeExhibit(SamplePlayer player, bool showsPlanets) : Exhibit("Home", showsPlanets ? "Planets" : "Home")
{
    private const int FramesUntilShown = 120;

    public static IEnumerable<HomeExhibit> All =>
    [
        .. SamplePlayer.All.Select(static player => new HomeExhibit(player, showsPlanets: false)),
        new(SamplePlayer.Midway, showsPlanets: true),
    ];

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        foreach (var language in showsPlanets ? [ELangType.EN] : Languages.Shipped)
        {
            Languages.Choose(language);
            player.LoadAndDisableSaving();
            ComeHome(studio);
            if (showsPlanets)
                foreach (var picture in TakePlanetPictures(studio))
                    yield return picture;
            else
                yield return new Picture(Name, $"{player}, {language}", studio.TakePicture());
        }

        // Closes home, which would otherwise be seen behind the window that is shown next.
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
    }

    private static void ComeHome(Studio studio)
    {
        studio.ComeHome();
        // Removes the pop-ups that wait for the player, because they would cover the home screen.
        PopUpManager.Instance.Clear();
        studio.RunFrames(FramesUntilShown);
    }

    private static IEnumerable<Picture> TakePlanetPictures(Studio studio)
    {
        foreach (var chapter in ChapterDictionary.GetParamList())
        {
            foreach (var track in Enum.GetValues<MissionMode>())
            {
                MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, PlayDataManager.Instance.GetPlanetMissionID(chapter, track));
                studio.RunFrames(FramesUntilShown);
                yield return new Picture(LangText.GetText(chapter.chapterName), $"{track}", studio.TakePicture());
            }
        }
    }
}
