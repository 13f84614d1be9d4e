namespace Proj_pavik.UI.MainMenu;

/// <summary>A place for a treasure box, and what a tap on it does.</summary>
public sealed class TreasureBoxItem : BaseItem
{
    private int trenchId;
    private TapCooldown tapCooldown;

    private static TreasureBoxControl TreasureBoxControl => TreasureBoxControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private TreasureBoxState State => TreasureBoxControl.GetBoxState(trenchId);

    public void Inititem(int place)
    {
        trenchId = place;
        Get<Text>("Text_locked").Content = GetRequiredRankName();
        CallEveryFrame(ShowRemainingTime);
        Refresh();
    }

    public override void Refresh()
    {
        Get("Node_locked").SetActive(State == TreasureBoxState.Locked);
        Get("Node_canput").SetActive(State == TreasureBoxState.Empty);
        Get("Node_lefttime").SetActive(State == TreasureBoxState.Opening);
        Get("Node_available").SetActive(State == TreasureBoxState.Ready);
        var box = TreasureBoxControl.GetBoxDetail(trenchId);
        Get("Image_box").SetActive(box is not null);
        if (box is not null)
            Get<Image>("Image_box").ShowBox(box);
        Get<Image>("Img_Bg").ShowBoxBackground(box);
        ShowRemainingTime();
    }

    /// <summary>Shows or hides the mark for the place that the player is choosing a box for.</summary>
    public void ItemSelected(bool isOn) => Get("Image_select").SetActive(isOn && State == TreasureBoxState.Empty);

    protected override void Awake()
    {
        Get<Button>("Btn").AddClick(BtnOnclick);
        Get<Button>("btn_accelerate").AddClick(BtnOnclick);
    }

    private string GetRequiredRankName()
    {
        var neededRank = ExploreBoxUnockDictionary.GetParam(trenchId + 1)?.MilitaryRank ?? 0;
        return militaryDictionary.GetParam(neededRank) is { } rank ? LangText.GetText(rank.Des) : "";
    }

    private void ShowRemainingTime()
    {
        if (State != TreasureBoxState.Opening)
            return;
        var left = CountdownControl.I.GetCountdownTime(TreasureBoxControl.GetCountdownKey(trenchId));
        Get<Text>("Text_lefttime").Content = DateTools.SecondToHoursWithoutSecond(left);
    }

    private void BtnOnclick()
    {
        if (!tapCooldown.IsOver)
            return;
        switch (State)
        {
            case TreasureBoxState.Locked:
                EasyFunction.ShowMessage(LangText.GetFormat("ExBoxtips14", GetRequiredRankName()));
                break;
            case TreasureBoxState.Empty:
                ItemSelected(isOn: true);
                UIModule.Show<TreasureBoxAddUI>();
                break;
            case TreasureBoxState.Opening:
                UIModule.Show<TreasureBoxSpeedUpUI>(trenchId);
                break;
            case TreasureBoxState.Ready:
                tapCooldown.Begin();
                TreasureBoxControl.GetBoxReward(trenchId);
                break;
        }
    }
}
