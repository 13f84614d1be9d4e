using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MissingRowTests : IDisposable
{
    private const int HomeWithoutSave = 4;
    private const int Nothing = 99999;

    private readonly PlayerRun player = new(isDeveloper: true);

    public void Dispose() => player.Dispose();

    [Fact]
    public void SavedIdsThatNoLongerExistFallBackToTheFirstRow()
    {
        PlayDataManager.Instance.SetPlanetMissionID(9, 9001);
        PlayDataManager.Instance.SetPlanetMissionID(1, 1099);
        PlayDataManager.Instance.SetData("LastPlanet", 9);
        UserDataManager.Instance.SetUserAvatar(Nothing);
        player.Return();
        player.Game.Frame(120);
        Assert.Equal((1, 1001), (HomeDataCenter.CurChapter!.id, HomeDataCenter.CurMission!.id));
        Assert.Equal(PlayerAvatarDictionary.GetParam(1)!.avatarSprite, Windows.GetUI<UserStateUI>()!.Get<KitFace>("PlayerAvatar").Icon.Sprite!.Name);
    }

    [Fact]
    public void AnUnknownItemIsLoggedOnceAndItsCellHidden()
    {
        var (mission, chapter) = (MissionDictionary.GetParam(1001)!, ChapterDictionary.GetParam(3)!);
        mission.resourcespreview = $"1001;{Nothing}";
        mission.missionReward = $"1002-15;{Nothing}-1;1001-1";
        chapter.plant = "Nowhere";
        HomeControl.I.GetSupportItemByType(0).Add(new SupportItem { id = Nothing + 1 });
        LoadingControl.Instance.StartNormalLoading(HomeWithoutSave);
        HomeControl.I.ClearHome();
        player.Game.ComeHome();
        player.Game.Frame(120);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnChangeMission, 3001);
        player.Game.Frame(120);
        Assert.Equal(3, HomeDataCenter.CurChapter!.id);
        Assert.Contains("nowhere", Assert.Single(player.Game.Errors), StringComparison.OrdinalIgnoreCase);

        player.Game.Logged.Clear();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
        player.Game.FrameUntil(static () => Windows.GetUI<FightPrepareUI>() is { isInstance: true });
        player.Game.Frame(60);
        var items = Windows.GetUI<FightPrepareUI>()!.Get<ItemScrollViewUI>("UseScrollView").allItems;
        Assert.Equal((true, false), (items[0].SceneObject.ActiveSelf, items[^1].SceneObject.ActiveSelf));
        player.Game.Press<FightPrepareUI>("BGCloseBtn");
        player.Game.FrameUntil(static () => Windows.GetUI<FightPrepareUI>() is null);

        Windows.Show<PassRewardUI>(1);
        player.Game.Press<PassRewardUI>("Btn_Back");
        player.Game.FrameUntil(static () => Windows.GetUI<PassRewardUI>() is null);
        Assert.Equal([1, 1], new[] { Nothing + 1, Nothing }.Select(item => player.Game.Logged.Count(line => line.Contains($"{item}"))));
    }

    [Fact]
    public void HomeOpensEvenWithoutItsMissionView()
    {
        MsgDispatcher.AddEventListener(
            MyGlobalEventType.EnterHome,
            static _ => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!.SceneObject.Destroy());
        LoadingControl.Instance.StartNormalLoading(HomeWithoutSave);
        HomeControl.I.ClearHome();
        player.Game.FrameUntil(static () => !Arrival.IsHomeReady);
        player.Game.ComeHome();
        Assert.Single(player.Game.Errors);
    }

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();
}
