/*
 * Decides which pilot the window shows and carries out the player's actions on this pilot.
 * Selection runs through the ChangePilot message: Awake or a tap on a head sends it, OnChangePilot
 * stores pilot and pilotData, and PilotRefresh draws them. The actions go through PilotControl and
 * then redraw the parts that they affect.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the crew, where the player raises the levels and stars of pilots, and selects the one who flies.</summary>
public sealed partial class PilotMainUI : UIOrderBase
{
    private const float ScreenWidth = 1080;
    private const float ScrollDistance = 1000;
    private const float ScrollSeconds = 0.3f;

    private PilotShowConfig? pilot;
    /// <summary>
    /// Belongs to the selected pilot and is replaced together with it. OnWakeup and OnUnlockClick
    /// also fetch it again for the same pilot.
    /// </summary>
    private UserPilotData pilotData = new();
    private HomePilotItem pilotFigure = null!;

    public PilotMainUI()
    {
        Weight = 40;
        EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);
    }

    private static PilotControl PilotControl => PilotControl.I;

    private Cells<PilotHeadItem> PortraitCells => Cells<PilotHeadItem>("TopContent");

    /// <summary>Updates the window, because the player may have got a new pilot or a star in another window.</summary>
    public override void OnWakeup()
    {
        if (pilot is null)
            return;
        pilotData = PilotControl.GetNewPilotData(pilot.id);
        HeadItemRefresh();
        PilotRefresh();
    }

    protected override void Awake()
    {
        base.Awake();
        pilotFigure = Get<HomePilotItem>("PilotTrans");
        BindButtons();
        Listen(MyGlobalEventType.ChangePilot, OnChangePilot);
        // The window already listens and the heads are built before the first ChangePilot goes out
        // below, so that the panels and the mark in the row both follow from that one message.
        BuildHeadItems();
        var inBattle = PilotControl.GetBattlePilot();
        // If the pilot in battle has no row, the first one in the config is shown, so the config
        // must not be empty.
        var shown = PilotShowConfigDictionary.Contain(inBattle) ? inBattle : PilotShowConfigDictionary.GetParamList()[0].id;
        MsgDispatcher.SendMessage(MyGlobalEventType.ChangePilot, shown);
    }

    private void BindButtons()
    {
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_Book").AddClick(static () => UIModule.Show<PilotBookUI>());
        Get<Button>("Btn_Pack").AddClick(static () => UIModule.Show<PilotStoreUI>());
        Get<Button>("Btn_GetPiece").AddClick(static () => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.PilotDrawUI));
        Get<Button>("Btn_Left").AddClick(() => ScrollPortraits(ScrollDistance));
        Get<Button>("Btn_Right").AddClick(() => ScrollPortraits(-ScrollDistance));
        Get<Button>("Btn_Unlock").AddClick(OnUnlockClick);
        Get<Button>("Btn_StarUp").AddClick(OnStarUpClick);
        Get<Button>("Btn_Upgrade").AddClick(() => LevelUp(1));
        // The number of levels is worked out at the tap, for the pilot selected at that moment.
        Get<Button>("Btn_UpgardeAuto").AddClick(() => LevelUp(PilotControl.GetPilotUpLevelCount(pilot!.id)));
        Get<Button>("Btn_GoBattle").AddClick(OnGoBattleClick);
        foreach (var (button, item) in ExperienceItems)
            Get<Button>(button).AddClick(() => UserItemControl.I.CheckItemDetail(item));
        Get("Btn_Pack").SetActive(HomeControl.CheckJumpUI(UIEnum.PilotShopUI, showMessage: false));
    }

    private void BuildHeadItems()
    {
        // An id without a row gives null, which OfType drops, so each head gets a real row.
        PortraitCells.Show(
            PilotControl.GetPilotList().Select(PilotShowConfigDictionary.GetParam).OfType<PilotShowConfig>(),
            static (head, row) => head.SetData(row));
        var isLong = Get("TopContent").RectTransform.Rect.Width > ScreenWidth;
        Get("Btn_Left").SetActive(isLong);
        Get("Btn_Right").SetActive(isLong);
    }

    private void OnChangePilot(object?[]? args)
    {
        var id = args.Read<int>(0, MyGlobalEventType.ChangePilot);
        // Choosing the same pilot again, or an id without a row, changes nothing.
        if (id == pilot?.id || PilotShowConfigDictionary.GetParam(id) is not { } chosen)
            return;
        pilot = chosen;
        pilotData = PilotControl.GetNewPilotData(id);
        PilotRefresh();
    }

    /// <summary>
    /// Keeps the row between its two ends. A row 1500 wide may move from 0 to -420: at 0, Btn_Right
    /// asks for -1000 and gets -420; Btn_Left then asks for 580 and gets 0.
    /// </summary>
    private void ScrollPortraits(float step)
    {
        var row = Get("TopContent").RectTransform;
        // If the whole row fits on the screen, it doesn't move.
        var position = Math.Clamp(row.AnchoredPosition.X + step, Math.Min(0, ScreenWidth - row.Rect.Width), 0);
        row.TweenAnchoredX(position, ScrollSeconds).EndWhenDestroyed(row).UseUnscaledTime();
    }

    private void OnUnlockClick()
    {
        if (!PilotControl.TryUnlockPilot(pilot!.id))
            return;
        // Fetched again before drawing, because the pilot is now owned.
        pilotData = PilotControl.GetNewPilotData(pilot.id);
        HeadItemRefresh();
        PilotRefresh();
        UIModule.Show<PilotShowUI>(pilot.id);
    }

    /// <summary>
    /// Tries to raise the star first and looks for a reason only if that fails. If the first item
    /// of the price is short, the details of the pilot's first unlock item open.
    /// </summary>
    private void OnStarUpClick()
    {
        var piece = pilot!.UnlockItems.FirstOrDefault();
        if (PilotControl.UpStarPilot(pilot.id))
            PilotRefresh();
        // UpStarPilot has already shown any other item that is missing.
        else if (pilotData.GetPilotStarConfig()?.Consume is [var item, var count, ..] && !UserItemControl.I.IsItemEnough(item, count))
            UserItemControl.I.CheckItemDetail(piece);
    }

    private void LevelUp(int levels)
    {
        // Must be read before the upgrade, because the gains are the difference from the values
        // read afterwards: 120 before and 135 after give a line with 15.
        var before = PilotControl.GetPilotData(pilotData.GetPilotStarID(), pilotData.Level);
        if (!PilotControl.UpLevelPilotNew(pilot!.id, levels))
        {
            // Releases the held button; otherwise the message would be shown again and again.
            Get<LongPressButton>("Btn_Upgrade").Release();
            return;
        }

        PilotControl.CheckMissions();
        AttributeRefresh();
        UnlockLvRefresh();
        ZLRefresh();
        var now = PilotControl.GetPilotData(pilotData.GetPilotStarID(), pilotData.Level);
        AutoSound.PlaySound(AudioDefine.ui_upgrade02_2037);
        pilotFigure.Cheer();
        Get<LightAndSparks>("Sparks").Play();
        // Kinds, old values and new values belong together by position, and Zip stops at the
        // shortest. Values that haven't grown get no line.
        foreach (var (kind, was, gained) in PilotControl.GetPilotAttributeKinds().Zip(before, now))
            if (gained > was)
                Get<RisingNumbers>("Gains").AddLine(EquipmentProperties.ToString(kind, gained - was, plus: true));
    }

    private void OnGoBattleClick()
    {
        PilotControl.SetBattlePilot(pilot!.id);
        AutoSound.PlaySound(AudioDefine.ui_equip02_2023);
        pilotFigure.Cheer();
        GoBattleRefresh();
        // Goes over the whole row, because the mark also has to leave the head of the pilot who
        // flew before.
        HeadItemRefresh();
    }
}
