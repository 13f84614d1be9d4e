using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The home screen, to which the player returns from battles. Other screens are opened through this class.</summary>
public sealed partial class HomeControl : RichControlBase<HomeControl>
{
    private const string SettingsInitializedKey = "SetData";

    private readonly Dictionary<int, List<SupportItem>> supportItemsByType = [];
    private UIEnum returnScreen = UIEnum.SelectMissionUI;
    private object?[]? returnScreenArgs;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>Whether the player has won a mission that unlocks the screen. If not, a message can tell which mission to win.</summary>
    public static bool CheckJumpUI(UIEnum screen, bool showMessage)
    {
        var isOpen = JumpUICheckDictionary.GetParamList().Exists(row =>
            row.EnumCount == screen && PlayDataManager.Instance.CheckPassWithUnlock(row.LevelLimit, showMessage: false));
        if (isOpen)
            return true;
        if (showMessage && JumpUICheck.FindByScreen(screen) is { } place)
            PlayDataManager.Instance.CheckPassWithUnlock(place.LevelLimit, showMessage: true);
        return false;
    }

    /// <summary>The mission that opens the screen; 0 for none.</summary>
    public static int GetUIUnlock(UIEnum screen) => JumpUICheck.FindByScreen(screen)?.LevelLimit ?? 0;

    public static bool IsUnLockChallengeUI(bool showMessage) => CheckJumpUI(UIEnum.ChallengeUI, showMessage);

    public static bool IsUnLockShipUI(bool showMessage) => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShipCustomUI, showMessage);

    public static bool IsUnLockEquipUI(bool showMessage) => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.EquipmentUI, showMessage);

    public static bool IsUnLockShopUI(bool showMessage) => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShopUI, showMessage);

    /// <summary>The time until the player gets the next point of energy, as a text.</summary>
    public static string GetEnergyLeftTimeStr() => EnergyControl.Instance.GetLeftTimeStr();

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, _ => EnterHome());
        RegListener(MyGlobalEventType.SwitchHomeMenu, args => NewSwitchMainUI(args ?? []));
        RegListener(MyGlobalEventType.SwitchBackHomeFirstUI, args =>
        {
            returnScreen = args.Read<UIEnum>(0, MyGlobalEventType.SwitchBackHomeFirstUI);
            returnScreenArgs = args is [_, .. var more] ? more : null;
        });
        base.DefaultListener();
        SwitchListener(true);
        HomeDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        returnScreen = UIEnum.SelectMissionUI;
        hasShownHome = false;
        Input.IsMultiTouchOn = false;
        Screen.TargetFrameRate = AppSetting.GameFrameRate;
        SetGlobalState();
        supportItemsByType.Clear();
        foreach (var type in SupportItemDictionary.GetParamList().GroupBy(static item => item.itemType))
            supportItemsByType.Add(type.Key, [.. type]);
    }

    /// <summary>Returns the items of a type that the player can take into a battle.</summary>
    public List<SupportItem> GetSupportItemByType(int type) => supportItemsByType.GetValueOrDefault(type) ?? [];

    /// <summary>Opens a screen, if the player is at home and may go there.</summary>
    /// <param name="args">First the <see cref="UIEnum"/>, then the arguments of the screen.</param>
    public void NewSwitchMainUI(object?[] args)
    {
        if (args is not [UIEnum screen, ..])
        {
            Log.Warning("JumpFail");
            return;
        }

        if (GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle) || !CheckJumpUI(screen, showMessage: true))
            return;
        HomeScreens.Open(args);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_SwitchPage, (int)screen + 1);
    }

    /// <summary>Leaves home for a battle with the chosen ships.</summary>
    /// <param name="returnScreen">The screen that opens when the player comes back; by default that of the battle mode.</param>
    /// <param name="extraInfo">Additional information for this battle.</param>
    public void EnterBattle(int stageId, int[] items, BattleMode mode, UIEnum? returnScreen = null, string[]? extraInfo = null)
    {
        var ships = StageDataManager.GetCurrentUseShip();
        int[] wingmen = [WingmanControl.I.GetCurrentUseWingmanStar(0)?.id ?? 0];
        EnterBattle(stageId, ships, wingmen, items, mode, returnScreen, extraInfo, returnArguments: null);
    }

    /// <summary>Leaves home for a battle.</summary>
    /// <param name="returnArguments">The arguments for the screen that is opened after the battle.</param>
    /// <inheritdoc cref="EnterBattle(int, int[], BattleMode, UIEnum?, string[])"/>
    public void EnterBattle(int stageId, int[] ships, int[] wingmen, int[] items, BattleMode mode,
        UIEnum? returnScreen, string[]? extraInfo, object?[]? returnArguments)
    {
        // Gives the rewards that are still waiting to be shown, because their windows close.
        TempDataManager.Instance.ObtainSaveData();
        var rules = BattleModes.GetRules(mode);
        foreach (var item in items)
            UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_模式1使用道具, ""), item, 1, showLack: true);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, rules.PlayCountEvent, 1, stageId);
        this.returnScreen = returnScreen ?? rules.ReturnScreen;
        returnScreenArgs = returnArguments;
        HomeDataCenter.CurMission = MissionDictionary.GetParam(stageId);
        StageDataManager.InitBattleData(mode, StageDictionary.GetParam(stageId), ships, wingmen, items, extraInfo);
        if (rules.HasEntryAD)
            InsertADControl.I.CheckEnterBattle(stageId);
        LoadingControl.Instance.StartNormalLoading((int)mode);
        ClearHome();
    }

    /// <summary>Closes everything that belongs to the home screen.</summary>
    public void ClearHome()
    {
        arrivalRoutine?.Stop();
        PopUpManager.Instance.Clear();
        ChallengeControl.I.ClearMap();
        ChallengeControl.I.ClearExploreMap();
        UIOrderManager.Instance.CloseAll();
        SpecialUIManager.Instance.Clear();
        // Also closes windows that belong to none of the managers above, and windows that are still loading.
        foreach (var window in UIModule.UIList.Keys.Except([nameof(LRMaskUI), nameof(NormalLoadingUI)]).ToArray())
            UIModule.CloseForName(window);
    }

    // Switches on music, sound and vibration when the game is started for the first time.
    private static void SetGlobalState()
    {
        var settings = SetDataManager.Instance;
        if (settings.GetData(SettingsInitializedKey) == 0)
        {
            settings.SetData(SettingsInitializedKey, 1);
            settings.SetData("TouchCheck", 0);
            settings.SetData("Music_", 1);
            settings.SetData("Sound_", 1);
            GlobalData.Vibration = 1;
        }

        GlobalConstData.SceneCanvas = UIModule.Canvas;
    }
}
