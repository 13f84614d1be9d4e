namespace Proj_pavik.UI.MainMenu;

/// <summary>Asks before a battle whether the ship shall fly by itself. Opened with the mission, or without an argument before a level of the ladder.</summary>
public sealed class AutoBattleTipUI : UIOrderBase
{
    private const float KnobOffset = 26;

    private static readonly Color On = Color.FromBytes(37, 215, 71);
    private static readonly Color OffColor = Color.FromBytes(6, 29, 60);

    public AutoBattleTipUI() => (Weight, UINode) = (100, EUINode.UIPopup);

    private static NewInfinityControl Choice => NewInfinityControl.I;

    public override void OnWakeup() => Refresh();

    public override void Refresh()
    {
        Get("Txt_InPrivilege").SetActive(PlayDataControl.I.GetData(StrConst.AutoBattlePack) != 0);
        ShowSwitch("Img_SelectBG", "Img_Select", Choice.AutoMissionBattle);
        ShowSwitch("Img_SelectBG1", "Img_Select1", !Choice.NeedShow);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("Btn_Start").AddClick(GoOn);
        Get<Button>("Img_SelectBG").AddClick(() =>
        {
            Choice.AutoMissionBattle = !Choice.AutoMissionBattle;
            Refresh();
        });
        Get<Button>("Img_SelectBG1").AddClick(() =>
        {
            Choice.NeedShow = !Choice.NeedShow;
            Refresh();
        });
        BannerADControl.I.ShowDuringWindow(this);
    }

    private void GoOn()
    {
        if (GetArg<Mission>() is { } mission)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);
        else
            Module.Show<FightPrepareUI>(BattleMode.NewInfinity);
        CloseSelf();
    }

    private void ShowSwitch(string background, string knob, bool isOn)
    {
        Get<Image>(background).Color = TextColors.Show(isOn ? On : OffColor);
        Get(knob).RectTransform.AnchoredPosition = new Vector2(isOn ? KnobOffset : -KnobOffset, 0);
    }
}
