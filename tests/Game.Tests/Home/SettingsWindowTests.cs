/*
 * Drives the settings window SetUI as a player would, with taps, typed text and presses, and
 * compares the window with the stored settings and profile. Each test has its own PlayerRun and
 * opens the window through OpenSettings, whose account type decides whether the login tip or the
 * name card is shown. The tests for the profile first press AvatarBG, which leads to a second page
 * inside the same window; Btn_Back leaves that page, while btn_close closes the window.
 */
using Ferrox.Login;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class SettingsWindowTests : IDisposable
{
    private const int AnvilShipId = 50004;
    private const int MeritItemId = 1007;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachLanternShowsAndSwitchesItsSetting()
    {
        // The values are set before the window opens, because its first look is checked. 1 counts
        // as on, 0 and 2 as off: one press turns Music_ from 1 to 0 and Sound_ from 2 to 1.
        SetDataManager.Instance.SetData("Music_", 1);
        SetDataManager.Instance.SetData("Sound_", 2);
        GlobalData.Vibration = 0;
        Runtime.Current.Device.Platform = PlatformKind.Android;
        var window = OpenSettings(AccountType.None);
        Assert.Equal(
            (true, false, "Music on"),
            (window.Get<Toggle>("tog_bgMusic").IsOn, window.Get<Toggle>("tog_sound").IsOn, GetPlainText(window, "tog_bgMusic_words")));
        foreach (var lantern in (string[])["tog_bgMusic", "tog_sound", "tog_shock", "tog_slowdown"])
            player.Game.Press<SetUI>(lantern);
        Assert.Equal((0, 1, 1, 1), (GetSetting("Music_"), GetSetting("Sound_"), GlobalData.Vibration, GetSetting("TouchCheck")));
        Assert.Equal(
            (true, false, "Music off"),
            (MyAudioManager.Instance.BgmMuteState, MyAudioManager.Instance.SoundsMuteState, GetPlainText(window, "tog_bgMusic_words")));
        // Without an account, the window shows the login tip instead of the name card.
        Assert.Equal((true, false), (window.Get("LoginTipText").ActiveSelf, window.Get("AvatarBG").ActiveSelf));
    }

    [Fact]
    public void ADoubleTapOnBackGoesBackOnlyOneStep()
    {
        var window = OpenSettings(AccountType.Account);
        player.Game.Press<SetUI>("AvatarBG");
        // The double tap must hit the button with its first tap, so the test waits until the
        // button can be reached.
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(window.Get("Btn_Back")) is not null);
        player.Game.Tap(window.Get("Btn_Back"), times: 2);
        player.Game.RunFrames(30);
        // The first tap leaves the profile. The second must not close the window as well, so the
        // same SetUI has to be open still.
        Assert.Equal((false, window), (window.Get("Btn_Back").ActiveInHierarchy, WindowActions.FindWindow<SetUI>()));
        player.Game.Press<SetUI>("btn_close");
        player.Game.RunUntil(static () => WindowActions.FindWindow<SetUI>() is null);
    }

    [Fact]
    public void TheNameCardCanBePressedAtEitherEnd()
    {
        // The distance to the left and right of the card's tap position, far enough out to test
        // its ends.
        const int FromTheMiddle = 440;
        var window = OpenSettings(AccountType.Account);
        player.Game.RunFrames(30);
        foreach (var way in (int[])[-FromTheMiddle, FromTheMiddle])
        {
            var place = TapHitTest.FindTapPosition(window.Get("AvatarBG"))!.Value;
            // The vertical position is turned over for the input event: with a height of 1000, a
            // place at 300 is sent as 700. Press and release come in separate frames from the same
            // finger.
            player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(place.X + way, FrameData.Height - place.Y), 1));
            player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp, FingerId: 1));
            Assert.True(window.Get("AvatarPart").ActiveSelf);
            // Back to the first page, so that the card can be pressed at its other end.
            player.Game.Press<SetUI>("Btn_Back");
            player.Game.RunFrames(30);
        }
    }

    [Fact]
    public void PlayersChooseANameAndAnUnlockedAvatar()
    {
        var window = OpenSettings(AccountType.Account);
        player.Game.Press<SetUI>("AvatarBG");
        var name = window.Get<InputField>("Input_NickName");
        var before = UserDataManager.Instance.UserNickName;
        // A name of nothing but spaces is refused: the old name stays, the field is emptied and
        // the label asks for a name. Spaces around a real name are cut off, as the next entry
        // shows.
        name.EditEnded.Invoke("  ");
        Assert.Equal((before, "", "Choose a name"), (UserDataManager.Instance.UserNickName, name.Content, window.Get<Text>("UserNickName").Content));
        name.EditEnded.Invoke(" Pemberton ");
        Assert.Equal(("Pemberton", "Pemberton"), (UserDataManager.Instance.UserNickName, window.Get<Text>("UserNickName").Content));

        var ofAnvil = PlayerAvatarDictionary.GetParamList().Find(static row => row.holdId == AnvilShipId)!;
        ChooseOption(window, "CharacterContent", place: 1);
        Assert.Equal(2, UserDataManager.Instance.GetUserAvatar());
        // This place belongs to the ship that is still locked, so the avatar stays 2. The same tap
        // works once the ship is unlocked.
        ChooseOption(window, "ShipContent", place: 3);
        Assert.Equal(2, UserDataManager.Instance.GetUserAvatar());
        PlayerShipControl.I.UnlockShip(AnvilShipId, 1, 1);
        ChooseOption(window, "ShipContent", place: 3);
        Assert.Equal(ofAnvil.id, UserDataManager.Instance.GetUserAvatar());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ClosingTheWindowSavesTheTypedNameAndIgnoresLaterKeys()
    {
        var window = OpenSettings(AccountType.Account);
        player.Game.Press<SetUI>("AvatarBG");
        player.Game.RunFrames(30);
        player.Game.Tap(window.Get("Input_NickName"));
        // The text is only typed and its editing not ended, so closing the window has to save it.
        player.Game.RunFrames(1, new InputEvent(InputKind.Text, Text: "Pemberton"));
        window.CloseSelf();
        player.Game.RunFrames(2);
        // This key comes after closing. If the field still took it, the name would become
        // "Pembertonx".
        player.Game.RunFrames(1, new InputEvent(InputKind.Text, Text: "x"));
        player.Game.RunUntil(static () => WindowActions.FindWindow<SetUI>() is null);
        Assert.Equal("Pemberton", UserDataManager.Instance.UserNickName);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheProfileShowsTheRankAndOpensItsScreenOnceUnlocked()
    {
        UserItemControl.I.OnlyAddItem(MeritItemId, 120);
        var window = OpenSettings(AccountType.Account);
        player.Game.Press<SetUI>("AvatarBG");
        Assert.Equal(("120/320", ButtonLook.Locked), (window.Get<Text>("RankMerit").Content, window.Get<KitButton>("MyRank").Look));

        // Passes the mission that unlocks the rank screen. The profile is then left and entered
        // again before the button is pressed.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.MilitaryRankUI))!);
        player.Game.Press<SetUI>("Btn_Back");
        player.Game.Press<SetUI>("AvatarBG");
        player.Game.Press<SetUI>("MyRank");
        player.Game.RunUntil(static () => WindowActions.FindWindow<MilitaryRankUI>() is not null && WindowActions.FindWindow<SetUI>() is null);
        Assert.Empty(player.Game.Errors);
    }

    private static int GetSetting(string key) => SetDataManager.Instance.GetData(key);

    /// <summary>
    /// Removes the markup, so "&lt;color=red&gt;Music&lt;/color&gt; on" becomes "Music on". The
    /// lazy pattern ends at the nearest bracket; a greedy one would also swallow the words between
    /// two tags.
    /// </summary>
    private static string GetPlainText(SetUI window, string words)
        => System.Text.RegularExpressions.Regex.Replace(window.Get<Text>(words).Content, "<.*?>", "");

    /// <summary>
    /// The account settings are static and must be set before Show, since the window's content
    /// depends on them. The window is returned only once isInstance is true.
    /// </summary>
    private SetUI OpenSettings(AccountType account)
    {
        (RiRodiDoruRadudu.Instance.OpenAccount, ILoginProcedure.accountType) = (true, account);
        var window = FerroxEntry.GetModule<UIModule>().Show<SetUI>()!;
        player.Game.RunUntil(() => window.isInstance);
        return window;
    }

    /// <summary>
    /// The place counts from 0 among the children of the list, and the first button inside that
    /// child is tapped.
    /// </summary>
    private void ChooseOption(SetUI window, string list, int place)
    {
        player.Game.Tap(window.Get(list).GetChildrenTransform().ElementAt(place).GetComponentInChildren<Button>()!.SceneObject);
        player.Game.RunFrames(5);
    }
}
