/*
 * Flips two settings held by NewInfinityControl, then leads on to the preparation window. A click
 * on a switch inverts its property and calls Refresh, which draws both switches from the stored
 * values, so the window keeps no state of its own. The start button chooses the next window by the
 * argument, then closes this one.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Asks before a battle whether the ship shall fly by itself. Opened with the mission, or without an argument before a level of the ladder.</summary>
public sealed class AutoBattleTipUI : UIOrderBase
{
    private const float KnobOffset = 26;

    private static readonly Color OnColor = Color.FromBytes(37, 215, 71);
    private static readonly Color OffColor = Color.FromBytes(6, 29, 60);

    public AutoBattleTipUI() => (Weight, UINode) = (100, EUINode.UIPopup);

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

    public override void OnWakeup() => Refresh();

    public override void Refresh()
    {
        Get("Txt_InPrivilege").SetActive(PlayDataControl.I.GetData(StrConst.AutoBattlePack) != 0);
        UpdateSwitch("Img_SelectBG", "Img_Select", NewInfinity.AutoMissionBattle);
        // This switch shows the inverse of NeedShow: it is lit while NeedShow is false.
        UpdateSwitch("Img_SelectBG1", "Img_Select1", !NewInfinity.NeedShow);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("Btn_Start").AddClick(OpenPreparation);
        Get<Button>("Img_SelectBG").AddClick(() =>
        {
            NewInfinity.AutoMissionBattle = !NewInfinity.AutoMissionBattle;
            Refresh();
        });
        Get<Button>("Img_SelectBG1").AddClick(() =>
        {
            NewInfinity.NeedShow = !NewInfinity.NeedShow;
            Refresh();
        });
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void OpenPreparation()
    {
        // Without a mission only the mode is passed on, so FightPrepareUI takes the stage from the
        // rules of that mode.
        if (GetArg<Mission>() is { } mission)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
        else
            UIModule.Show<FightPrepareUI>(BattleMode.NewInfinity);
        CloseSelf();
    }

    private void UpdateSwitch(string background, string knob, bool isOn)
    {
        Get<Image>(background).Color = TextColors.GetDisplayedColor(isOn ? OnColor : OffColor);
        // The knob sits at x = 26 when on and at -26 when off.
        Get(knob).RectTransform.AnchoredPosition = new Vector2(isOn ? KnobOffset : -KnobOffset, 0);
    }
}
