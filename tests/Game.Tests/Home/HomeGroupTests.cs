/*
 * Checks the entry groups on the home window, which gather several screens under one button. A
 * test unlocks screens by writing mission passes into the saved data and sending a change message,
 * then taps the groups and reads whether their panels are active. The groups are looked up in the
 * open home window at each use. Errors collected by the game run must stay empty in the tests that
 * check them.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class HomeGroupTests : IDisposable
{
    /// <summary>
    /// Opening and closing take several frames, so the panels are read only after this many.
    /// </summary>
    private const int SettleFrameCount = 30;

    private readonly PlayerRun player = new();

    private static CommenEnterItem CrewGroup => WindowActions.FindWindow<UserStateUI>()!.Get<CommenEnterItem>("CommenEnterItem");

    private static CommenEnterItem OffersGroup => WindowActions.FindWindow<UserStateUI>()!.Get<CommenEnterItem>("btn_libaoItem");

    private static (bool Crew, bool Offers) GroupOpenStates => (CrewGroup.img_panal.ActiveSelf, OffersGroup.img_panal.ActiveSelf);

    public void Dispose() => player.Dispose();

    [Fact]
    public void OneGroupIsOpenAtATime()
    {
        // Nothing is unlocked yet, so the offers group is hidden as a whole. The unlocking below
        // must come before it is opened.
        Assert.False(OffersGroup.SceneObject.ActiveSelf);
        UnlockScreens(UIEnum.LuckyDrawUI, UIEnum.PieceStoreUI, UIEnum.MilitaryRankUI);
        player.Game.OpenEntryGroup("CommenEnterItem");
        player.Game.OpenEntryGroup("btn_libaoItem");
        player.Game.RunFrames(SettleFrameCount);
        Assert.Equal((false, true), GroupOpenStates);

        // The group is opened again while it still closes.
        player.Game.Tap(CrewGroup.btn_activeEnter.SceneObject);
        // No frame runs between the two taps, so the offers group is still closing when it is
        // tapped again. It must end open and the crew group closed.
        player.Game.Tap(OffersGroup.btn_activeEnter.SceneObject);
        player.Game.RunFrames(SettleFrameCount);
        Assert.Equal((false, true), GroupOpenStates);

        // A double tap counts as one tap.
        player.Game.Tap(OffersGroup.btn_activeEnter.SceneObject, times: 2);
        player.Game.RunFrames(SettleFrameCount);
        Assert.Equal((false, false), GroupOpenStates);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AGroupWithASingleEntryHasNoMenu()
    {
        // The same text component is kept across the unlock: it reads "Stars" while the group
        // leads straight to one screen, and "On board" once there are two.
        var words = CrewGroup.btn_activeEnter.GetComponentInChildren<LocalisedText>()!;
        Assert.Equal("Stars", words.Value);
        player.Game.PressEntryInGroup("CommenEnterItem", "btn_Passreward");
        player.Game.RunUntil(static () => WindowActions.FindWindow<PassRewardUI>() is not null);
        player.Game.Press<PassRewardUI>("Btn_Back");
        player.Game.RunFrames(SettleFrameCount);

        UnlockScreens(UIEnum.MilitaryRankUI);
        Assert.Equal("On board", words.Value);
        player.Game.OpenEntryGroup("CommenEnterItem");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AGroupWithOnlyTheRaceKeepsItsNameAndIcon()
    {
        // Wins missions 1001 to 1010. The restart afterwards makes home build its groups from the
        // saved progress.
        foreach (var mission in Enumerable.Range(1001, 10))
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        player.CloseAndRestart();
        var battles = WindowActions.FindWindow<UserStateUI>()!.Get<CommenEnterItem>("btn_vipEnterItem");
        Assert.False(battles.OpensPanel);
        Assert.Equal("Battles", battles.btn_activeEnter.GetComponentInChildren<LocalisedText>()!.Value);
        Assert.Equal("icon_nandu3xz", ((Image)battles.btn_activeEnter.TargetGraphic!).Sprite?.Name);
        player.Game.PressEntryInGroup("btn_vipEnterItem", "ShipRaceShow");
        player.Game.RunUntil(static () => WindowActions.FindWindow<RaceShipUI>() is not null);
    }

    private static void UnlockScreens(params ReadOnlySpan<UIEnum> screens)
    {
        // Writes all passes first and sends one message after the loop, so listeners see the
        // complete set.
        foreach (var screen in screens)
            PlayDataManager.Instance.SetData(StrConst.P_M2 + HomeControl.GetUIUnlock(screen), (int)MissionFinishState.Pass);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
