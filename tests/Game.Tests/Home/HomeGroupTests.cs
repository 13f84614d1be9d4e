using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class HomeGroupTests : IDisposable
{
    private const int Settled = 30;

    private readonly PlayerRun player = new();

    private static CommenEnterItem Crew => WindowHands.Find<UserStateUI>()!.Get<CommenEnterItem>("CommenEnterItem");

    private static CommenEnterItem Offers => WindowHands.Find<UserStateUI>()!.Get<CommenEnterItem>("btn_libaoItem");

    private static (bool Crew, bool Offers) Open => (Crew.img_panal.ActiveSelf, Offers.img_panal.ActiveSelf);

    public void Dispose() => player.Dispose();

    [Fact]
    public void OneGroupIsOpenAtATime()
    {
        Assert.False(Offers.SceneObject.ActiveSelf);
        OpenScreens(UIEnum.LuckyDrawUI, UIEnum.PieceStoreUI, UIEnum.MilitaryRankUI);
        player.Game.OpenGroup("CommenEnterItem");
        player.Game.OpenGroup("btn_libaoItem");
        player.Game.Frame(Settled);
        Assert.Equal((false, true), Open);

        // The group is opened again while it still closes.
        player.Game.Tap(Crew.btn_activeEnter.SceneObject);
        player.Game.Tap(Offers.btn_activeEnter.SceneObject);
        player.Game.Frame(Settled);
        Assert.Equal((false, true), Open);

        // A double tap counts as one tap.
        player.Game.Tap(Offers.btn_activeEnter.SceneObject, times: 2);
        player.Game.Frame(Settled);
        Assert.Equal((false, false), Open);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AGroupWithASingleEntryHasNoMenu()
    {
        var words = Crew.btn_activeEnter.GetComponentInChildren<LocalisedText>()!;
        Assert.Equal("Stars", words.Value);
        player.Game.PressInGroup("CommenEnterItem", "btn_Passreward");
        player.Game.FrameUntil(static () => WindowHands.Find<PassRewardUI>() is not null);
        player.Game.Press<PassRewardUI>("Btn_Back");
        player.Game.Frame(Settled);

        OpenScreens(UIEnum.MilitaryRankUI);
        Assert.Equal("On board", words.Value);
        player.Game.OpenGroup("CommenEnterItem");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AGroupWithOnlyTheRaceKeepsItsNameAndIcon()
    {
        foreach (var mission in Enumerable.Range(1001, 10))
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        player.Return();
        var battles = WindowHands.Find<UserStateUI>()!.Get<CommenEnterItem>("btn_vipEnterItem");
        Assert.False(battles.OpensPanel);
        Assert.Equal("Battles", battles.btn_activeEnter.GetComponentInChildren<LocalisedText>()!.Value);
        Assert.Equal("icon_nandu3xz", ((Image)battles.btn_activeEnter.TargetGraphic!).Sprite?.Name);
        player.Game.PressInGroup("btn_vipEnterItem", "ShipRaceShow");
        player.Game.FrameUntil(static () => WindowHands.Find<RaceShipUI>() is not null);
    }

    private static void OpenScreens(params ReadOnlySpan<UIEnum> screens)
    {
        foreach (var screen in screens)
            PlayDataManager.Instance.SetData(StrConst.P_M2 + HomeControl.GetUIUnlock(screen), (int)MissionFinishState.Pass);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
