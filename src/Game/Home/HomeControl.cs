using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The home screen: where the player comes to from everywhere, and the one road to all other screens.</summary>
public sealed partial class HomeControl : RichControlBase<HomeControl>
{
    private const string FirstRun = "SetData";

    private readonly Dictionary<int, List<SupportItem>> supportItemsByType = [];
    private UIEnum returnScreen = UIEnum.SelectMissionUI;
    private object?[]? returnScreenArgs;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    /// <summary>Whether the player has won one of the missions that open the screen; if not, a message can name the one that its locks name.</summary>
    public static bool CheckJumpUI(UIEnum screen, bool showMessage)
    {
        if (JumpUICheckDictionary.GetParamList().Exists(row => row.EnumCount == screen && PlayDataManager.Instance.CheckPassWithUnlock(row.LevelLimit, showMessage: false)))
            return true;
        if (showMessage && JumpUICheck.OfScreen(screen) is { } place)
            PlayDataManager.Instance.CheckPassWithUnlock(place.LevelLimit, showMessage: true);
        return false;
    }

    /// <summary>The mission that opens the screen; 0 for none.</summary>
    public static int GetUIUnlock(UIEnum screen) => JumpUICheck.OfScreen(screen)?.LevelLimit ?? 0;

    public static bool IsUnLockChallengeUI(bool showMessage) => CheckJumpUI(UIEnum.ChallengeUI, showMessage);

    public static bool IsUnLockShipUI(bool showMessage) => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShipCustomUI, showMessage);

    public static bool IsUnLockEquipUI(bool showMessage) => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.EquipmentUI, showMessage);

    public static bool IsUnLockShopUI(bool showMessage) => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.ShopUI, showMessage);

    /// <summary>How long until the next point of energy.</summary>
    public static string GetEnergyLeftTimeStr() => EnergyControl.Instance.GetLeftTimeStr();

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, _ => EnterHome());
        RegListener(MyGlobalEventType.SwitchHomeMenu, args => NewSwitchMainUI(args ?? []));
        RegListener(MyGlobalEventType.SwitchBackHomeFirstUI, args =>
            (returnScreen, returnScreenArgs) = (args.Read<UIEnum>(0, MyGlobalEventType.SwitchBackHomeFirstUI), args is [_, .. var more] ? more : null));
        base.DefaultListener();
        SwitchListener(true);
        HomeDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        (returnScreen, isHomeKnown) = (UIEnum.SelectMissionUI, false);
        Input.IsMultiTouchOn = false;
        Screen.TargetFrameRate = AppSetting.GameFrameRate;
        SetGlobalState();
        supportItemsByType.Clear();
        foreach (var type in SupportItemDictionary.GetParamList().GroupBy(static item => item.itemType))
            supportItemsByType.Add(type.Key, [.. type]);
    }

    /// <summary>The items of that type that can be taken into a battle.</summary>
    public List<SupportItem> GetSupportItemByType(int type) => supportItemsByType.GetValueOrDefault(type) ?? [];

    /// <summary>Opens a screen, if the player is at home and may go there.</summary>
    /// <param name="args">The <see cref="UIEnum"/> first, then what that screen wants to know.</param>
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
    /// <param name="returnScreen">Opened when the player comes back; by default the one of the mode.</param>
    /// <param name="extraInfo">What only this battle knows.</param>
    public void EnterBattle(int stageId, int[] items, BattleMode mode, UIEnum? returnScreen = null, string[]? extraInfo = null)
        => EnterBattle(stageId, StageDataManager.GetCurrentUseShip(), [WingmanControl.I.GetCurrentUseWingmanStar(0)?.id ?? 0], items, mode, returnScreen, extraInfo, null);

    /// <summary>Leaves home for a battle.</summary>
    /// <param name="returnArguments">For the screen that is opened then.</param>
    /// <inheritdoc cref="EnterBattle(int, int[], BattleMode, UIEnum?, string[])"/>
    public void EnterBattle(int stageId, int[] ships, int[] wingmen, int[] items, BattleMode mode, UIEnum? returnScreen, string[]? extraInfo, object?[]? returnArguments)
    {
        // Whoever leaves has at once what he was yet to be shown.
        TempDataManager.Instance.ObtainSaveData();
        var rules = BattleModes.Of(mode);
        foreach (var item in items)
            UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_模式1使用道具, ""), item, 1, showLack: true);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, rules.Counts, 1, stageId);
        (this.returnScreen, returnScreenArgs) = (returnScreen ?? rules.ReturnScreen, returnArguments);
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
        arrival?.Stop();
        PopUpManager.Instance.Clear();
        ChallengeControl.I.ClearMap();
        ChallengeControl.I.ClearExploreMap();
        UIOrderManager.Instance.CloseAll();
        SpecialUIManager.Instance.Clear();
        // Also those that no stack knows, be they still on their way.
        foreach (var window in Windows.UIList.Keys.Except([nameof(LRMaskUI), nameof(NormalLoadingUI)]).ToArray())
            Windows.CloseForName(window);
    }

    // What players hear and feel before they have chosen anything.
    private static void SetGlobalState()
    {
        var settings = SetDataManager.Instance;
        if (settings.GetData(FirstRun) == 0)
        {
            settings.SetData(FirstRun, 1);
            settings.SetData("TouchCheck", 0);
            settings.SetData("Music_", 1);
            settings.SetData("Sound_", 1);
            GlobalData.Vibration = 1;
        }

        GlobalConstData.SceneCanvas = Windows.Canvas;
    }
}
