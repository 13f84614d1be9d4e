/*
 * Runs the settings window, whose controls are all wired once in Awake. Each switch goes through
 * BindSwitch, which loads the stored value, then applies and saves later changes. ShowAccount
 * draws the account part and remembers the login state it drew, and a check in every frame calls
 * it again when that state differs. SetAvatarPageVisible swaps the normal page with the one for
 * portraits and statistics. An AvatarItem stores the choice itself and calls
 * SendProfileToLeaderboards, while RefreshUserAvatar and RefreshAvatar redraw the picture and the
 * marks.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window for the settings of sound and vibration, and for the player's name and picture.</summary>
public sealed class SetUI : UIOrderBase
{
    private const string MusicSettingKey = "Music_";
    private const string SoundSettingKey = "Sound_";
    private const string SlowTimeSettingKey = "TouchCheck";
    /// <summary>
    /// A float, so that the division keeps the decimals: version 1234 is shown as 1.234.
    /// </summary>
    private const float VersionDivisor = 1000;

    /// <summary>
    /// The state that ShowAccount drew last. RefreshAccountIfLoginChanged compares it with the
    /// current one to decide whether to draw again.
    /// </summary>
    private (bool IsOffline, bool NeedsLogin) displayedLoginState;

    public SetUI()
    {
        Weight = 100;
        UINode = EUINode.UITip;
    }

    private static UserDataManager UserDataManager => UserDataManager.Instance;

    private static SetDataManager Settings => SetDataManager.Instance;

    private static (bool IsOffline, bool NeedsLogin) CurrentLoginState => (LoginControl.IsOffLine(), LoginControl.NeedsLogin);

    /// <summary>Shows the chosen picture, here and at home.</summary>
    public void RefreshUserAvatar()
    {
        // A stored id without a row falls back to the first portrait in the table. If the table is
        // empty, the pictures stay as they are.
        if ((PlayerAvatarDictionary.GetParam(UserDataManager.GetUserAvatar()) ?? PlayerAvatarDictionary.GetParamList().FirstOrDefault()) is not { } avatar)
            return;
        Get<KitFace>("PlayerAvatar").Show(avatar.avatarSprite, drawing: "");
        AvatarPortrait.Show(Get<LargeDrawing>("Portrait"), avatar);
        UIModule.GetUI<UserStateUI>()?.RefreshAvatar();
    }

    /// <summary>Marks the picture that the player has chosen.</summary>
    public void RefreshAvatar()
    {
        // Both lists are refreshed, because the old choice may be in one and the new choice in the
        // other.
        foreach (var avatar in GetAvatarCells("CharacterContent").Concat(GetAvatarCells("ShipContent")))
            avatar.MyRefresh();
    }

    /// <summary>Sends the player's new name or picture to the leaderboards that show this player.</summary>
    public static void SendProfileToLeaderboards()
    {
        // The profile travels with the level already reached, so a player whose highest level is 0
        // sends nothing.
        if (NewInfinityControl.I.GetNIMaxLevel() is > 0 and var level)
            NewInfinityControl.I.SendMissionRank(level);
    }

    protected override void Awake()
    {
        BindPlatformButton(SDKOpenFunction.GDPRUser, "btnGDPR");
        BindPlatformButton(SDKOpenFunction.ShowShare, "btnShare");
        BindPlatformButton(SDKOpenFunction.ShowFeedback, "btnFeedBack");
        BindPlatformButton(SDKOpenFunction.ShowPolicy, "PrivacyPolicyBtn");
        BindPlatformButton(SDKOpenFunction.ShowUserProtocol, "UserAgreementBtn");
        BindPlatformButton(SDKOpenFunction.ShowGameBanHao, "AppInfoBtn");
        base.Awake();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("btnShare").AddClick(static () => AppUserManager.Instance.ShowShareApp(0, "", ""));
        Get<Button>("btnCdkey").AddClick(static () => UIModule.Show<CdkeyUI>());
        Get<Button>("btnMail").AddClick(static () => UIModule.Show<MailMainUI>());
        BindSwitches();
        BindAccountButtons();
        Get<Text>("GameVersion").Content = LangText.GetFormat("Set_Version", $"{RiRodiDoruRadudu.Instance.GameVersion / VersionDivisor:0.000}");
        // Must run once here. The remembered state starts as (false, false), which can equal the
        // real state, and then the check in every frame would never draw the account.
        ShowAccount();
        CallEveryFrame(RefreshAccountIfLoginChanged);
        BuildAvatars();
    }

    private void BindPlatformButton(SDKOpenFunction function, string button) => SDKExtension.BindFunctionBtn(function, Get<Button>(button));

    private void BindSwitches()
    {
        // Only a stored 1 means on; any other value shows the switch as off.
        BindSwitch("tog_bgMusic", "Set_Music", Settings.GetData(MusicSettingKey) == 1, static isOn =>
        {
            MyAudioManager.Instance.BgmMuteState = !isOn;
            AudioManager.Instance.SetMusicGameVolume(VoiceType.Music, isOn ? 1 : 0);
            Settings.SetData(MusicSettingKey, isOn ? 1 : 0);
        });
        BindSwitch("tog_sound", "Set_Sound", Settings.GetData(SoundSettingKey) == 1, static isOn =>
        {
            MyAudioManager.Instance.SoundsMuteState = !isOn;
            AudioManager.Instance.SetMusicGameVolume(VoiceType.Sound, isOn ? 1 : 0);
            Settings.SetData(SoundSettingKey, isOn ? 1 : 0);
        });
        BindSwitch("tog_shock", "Set_Vibration", GlobalData.Vibration == 1, static isOn => GlobalData.Vibration = isOn ? 1 : 0);
        // Only the visible part is removed on a desktop. The switch is bound all the same, so its
        // text and toggle must exist there.
        Get("VibrationPart").SetActive(Runtime.Current.Device.Platform != PlatformKind.Desktop);
        BindSwitch(
            "tog_slowdown",
            "Set_SlowTime",
            Settings.GetData(SlowTimeSettingKey) == 1,
            static isOn => Settings.SetData(SlowTimeSettingKey, isOn ? 1 : 0));
    }

    /// <summary>
    /// The name also leads to the label: "tog_sound" needs a text called "tog_sound_words". The key
    /// is the setting's own name, which is put into the shared "on" or "off" sentence.
    /// </summary>
    private void BindSwitch(string name, string key, bool isOn, Action<bool> apply)
    {
        var toggle = Get<Toggle>(name);
        var words = Get<Text>($"{name}_words");
        toggle.Changed.Add(now =>
        {
            apply(now);
            ShowSwitchState(now);
            PlaySwingAnimation(toggle);
        });
        // Fills the label even if the toggle already has the right value, when the assignment
        // below changes nothing and the listener can't be relied on to do it.
        ShowSwitchState(isOn);
        // If this changes the toggle, the listener above applies the setting at once.
        toggle.IsOn = isOn;

        void ShowSwitchState(bool now) => words.Content = LangText.GetFormat(now ? "Set_On" : "Set_Off", LangText.GetText(key));
    }

    private static void PlaySwingAnimation(Toggle lantern)
    {
        // Stopped first, so that a quick second tap starts the motion again instead of meeting one
        // that is still running.
        var motion = lantern.GetComponent<ClipPlayer>()!;
        motion.Stop();
        motion.Play();
    }

    private void BindAccountButtons()
    {
        Get<Button>("AvatarBG").AddClick(() => SetAvatarPageVisible(true));
        Get<Button>("Btn_Back").AddClick(() => SetAvatarPageVisible(false));
        Get<Button>("CopyID").AddClick(CopyPlayerId);
        Get<Button>("CopyProfileNumber").AddClick(CopyPlayerId);
        Get<Button>("MyRank").AddClick(static () => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MilitaryRankUI));
        Get<Button>("btnLogin").AddClick(static () =>
        {
            if (ServerControl.HasNet())
                LoginControl.I.LoginOrSwitch();
            else
                EasyFunction.ShowMessage(LangText.GetText("jianchawangluo"));
        });
        Get<InputField>("Input_NickName").EditEnded.Add(RenamePlayer);
    }

    private static void CopyPlayerId()
    {
        SDKToolManager.Instance.CopyMsgToClipboard($"{LoginControl.I.Uid}");
        EasyFunction.ShowMessage(LangText.GetText("CopySuccess"));
    }

    // A login may succeed or fail while the window is open, and then the window must show other parts.
    private void RefreshAccountIfLoginChanged()
    {
        // Compares both values, so a change in either one draws the account again.
        if (displayedLoginState != CurrentLoginState)
            ShowAccount();
    }

    private void ShowAccount()
    {
        // Read once, so that all parts below agree with each other and with the state that the
        // next frames compare against.
        displayedLoginState = CurrentLoginState;
        var isKnown = !displayedLoginState.IsOffline;
        var needsLogin = displayedLoginState.NeedsLogin;
        Get("UserInfoPart").SetActive(RiRodiDoruRadudu.Instance.OpenAccount);
        foreach (var part in (string[])["AvatarBG", "UserNickName", "UserIDTextPart"])
            Get(part).SetActive(isKnown);
        // Players of the version that is named here don't log in themselves, so it has no button for that.
        var hasLogin = RiRodiDoruRadudu.Instance.rankEnum != RankEnum.海外华为;
        // A player who is logged in can only use the button if the platform has other accounts.
        Get("btnLogin").SetActive(hasLogin && (needsLogin || AppUserManager.Instance.ShowLogin_Override()));
        Get("LoginTipText").SetActive(hasLogin && !isKnown);
        Get<LocalisedText>("BtnLoginText").Key = needsLogin ? "login" : "genghuanzhanghao";
        // Without a known player, the button that opens the portrait page is hidden. A page that
        // is still open is closed too, which also brings back the window's close button, and the
        // player's texts are left alone.
        if (!isKnown)
        {
            SetAvatarPageVisible(false);
            return;
        }

        Get<Text>("UserIDText").Content = $"{LoginControl.I.Uid}";
        Get<Text>("ProfileNumber").Content = LangText.GetFormat("Set_Number", LoginControl.I.Uid);
        Get<Image>("PlayerFlag").SetSpriteAuto(BotRankHelper.GetFlagName(BotRankHelper.GetMyConfig().Flag));
        RefreshUserAvatar();
        ShowName();
    }

    private void ShowName()
    {
        // If the player has no name, the player's number isn't shown in its place, because it is already shown below.
        Get<Text>("UserNickName").Content = UserDataManager.HasChosenName ? UserDataManager.UserNickName : LangText.GetText("Set_NoName");
        // The field stays empty for a player without a name, so that the replacement text in the
        // label above can't be edited and saved as a name.
        Get<InputField>("Input_NickName").SetSilently(UserDataManager.HasChosenName ? UserDataManager.UserNickName : "");
    }

    private void RenamePlayer(string name)
    {
        if (UserDataManager.CheckName(name))
        {
            // The name is checked as typed but stored without outer spaces: " Ann " becomes "Ann".
            UserDataManager.UserNickName = name.Trim();
            EasyFunction.ShowMessage(LangText.GetText("ChangeNameSuc"));
            UIModule.GetUI<UserStateUI>()?.RefreshAvatar();
            SendProfileToLeaderboards();
        }

        // Runs for a refused name too: the field then returns to the stored name. After a success,
        // it shows the trimmed one.
        ShowName();
    }

    /// <summary>
    /// The portrait page hides the close button, so Btn_Back is the way out of it. The statistics
    /// are filled at each opening, so they include progress made since the last one.
    /// </summary>
    private void SetAvatarPageVisible(bool isShown)
    {
        Get("NormalPart").SetActive(!isShown);
        Get("AvatarPart").SetActive(isShown);
        Get("btn_close").SetActive(!isShown);
        if (isShown)
            new PlayerStatisticsView(this).Show();
    }

    private void BuildAvatars()
    {
        // Type 0 goes to the characters and every other type to the ships. A lookup gives an empty
        // list for a missing group, so a table with only one kind causes no error.
        var kinds = PlayerAvatarDictionary.GetParamList().ToLookup(static row => row.avatarType == 0);
        GetAvatarCells("CharacterContent").Show(kinds[true], static (avatar, row) => avatar.SetData(row.id));
        GetAvatarCells("ShipContent").Show(kinds[false], static (avatar, row) => avatar.SetData(row.id));
    }

    /// <summary>
    /// BuildAvatars fills the cells and RefreshAvatar updates them through the same two list names,
    /// so a renamed list must be changed in both.
    /// </summary>
    private Cells<AvatarItem> GetAvatarCells(string list) => Cells<AvatarItem>(list, "AvatarItem");
}
