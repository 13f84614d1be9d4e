/*
 * Checks that home still opens when saved data or table rows point at things that do not exist.
 * The tests plant bad ids in the save or change the loaded rows in memory, load home again so that
 * they are read, and then check what is shown and how often the problem is logged.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MissingRowTests : IDisposable
{
    private const int HomeLoadTypeWithoutSave = 4;
    private const int MissingRowId = 99999;

    private readonly PlayerRun player = new(isDeveloper: true);

    public void Dispose() => player.Dispose();

    [Fact]
    public void SavedIdsThatNoLongerExistFallBackToTheFirstRow()
    {
        // Planet 9 is also stored as the last planet, and planet 1 remembers mission 1099. Both
        // must be rejected for the result to be planet 1 with mission 1001.
        PlayDataManager.Instance.SetPlanetMissionID(9, 9001);
        PlayDataManager.Instance.SetPlanetMissionID(1, 1099);
        PlayDataManager.Instance.SetData("LastPlanet", 9);
        UserDataManager.Instance.SetUserAvatar(MissingRowId);
        player.CloseAndRestart();
        player.Game.RunFrames(120);
        Assert.Equal((1, 1001), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        Assert.Equal(PlayerAvatarDictionary.GetParam(1)!.avatarSprite, UIModule.GetUI<UserStateUI>()!.Get<KitFace>("PlayerAvatar").Icon.Sprite!.Name);
    }

    [Fact]
    public void AnUnknownItemIsLoggedOnceAndItsCellHidden()
    {
        // These rows are changed in memory, so home must be loaded again without a restart.
        var (mission, chapter) = (MissionDictionary.GetParam(1001)!, ChapterDictionary.GetParam(3)!);
        mission.resourcespreview = $"1001;{MissingRowId}";
        mission.missionReward = $"1002-15;{MissingRowId}-1;1001-1";
        chapter.plant = "Nowhere";
        HomeControl.I.GetSupportItemByType(0).Add(new SupportItem { id = MissingRowId + 1 });
        LoadingControl.Instance.StartNormalLoading(HomeLoadTypeWithoutSave);
        HomeControl.I.ClearHome();
        player.Game.RunUntilHome();
        player.Game.RunFrames(120);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, 3001);
        player.Game.RunFrames(120);
        Assert.Equal(3, HomeDataCenter.CurChapter!.id);
        // Only the unknown place name counts as an error. The unknown items appear in the log
        // lines instead.
        Assert.Contains("nowhere", Assert.Single(player.Game.Errors), StringComparison.OrdinalIgnoreCase);

        // Counting starts here, so lines from loading home do not count.
        player.Game.LogLines.Clear();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
        player.Game.RunUntil(static () => UIModule.GetUI<FightPrepareUI>() is { isInstance: true });
        player.Game.RunFrames(60);
        var items = UIModule.GetUI<FightPrepareUI>()!.Get<ItemScrollViewUI>("UseScrollView").allItems;
        Assert.Equal((true, false), (items[0].SceneObject.ActiveSelf, items[^1].SceneObject.ActiveSelf));
        player.Game.Press<FightPrepareUI>("BGCloseBtn");
        player.Game.RunUntil(static () => UIModule.GetUI<FightPrepareUI>() is null);

        UIModule.Show<PassRewardUI>(1);
        player.Game.Press<PassRewardUI>("Btn_Back");
        player.Game.RunUntil(static () => UIModule.GetUI<PassRewardUI>() is null);
        // The missing item stands in both the preview and the reward of the mission, yet gives one
        // line. The text 100000 does not contain 99999, so the two counts stay apart.
        Assert.Equal([1, 1], new[] { MissingRowId + 1, MissingRowId }.Select(item => player.Game.LogLines.Count(line => line.Contains($"{item}"))));
    }

    [Fact]
    public void HomeOpensEvenWithoutItsMissionView()
    {
        MsgDispatcher.AddEventListener(
            MyGlobalEventType.EnterHome,
            static _ => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!.SceneObject.Destroy());
        LoadingControl.Instance.StartNormalLoading(HomeLoadTypeWithoutSave);
        HomeControl.I.ClearHome();
        // The old home may still count as ready, so its end is awaited before the wait for the new
        // one.
        player.Game.RunUntil(static () => !HomeArrival.IsHomeReady);
        player.Game.RunUntilHome();
        Assert.Single(player.Game.Errors);
    }

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();
}
