namespace Proj_pavik.UI.MainMenu;

/// <summary>A place for a treasure box, and what a tap on it does.</summary>
public sealed class TreasureBoxItem : BaseItem
{
    private int trench;
    private TapPause pause;

    private static TreasureBoxControl Boxes => TreasureBoxControl.I;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private TreasureBoxState State => Boxes.GetBoxState(trench);

    public void Inititem(int place)
    {
        trench = place;
        Get<Text>("Text_locked").Content = RankName();
        EveryFrame(ShowTime);
        Refresh();
    }

    public override void Refresh()
    {
        Get("Node_locked").SetActive(State == TreasureBoxState.Locked);
        Get("Node_canput").SetActive(State == TreasureBoxState.Empty);
        Get("Node_lefttime").SetActive(State == TreasureBoxState.Opening);
        Get("Node_available").SetActive(State == TreasureBoxState.Ready);
        var box = Boxes.GetBoxDetail(trench);
        Get("Image_box").SetActive(box is not null);
        if (box is not null)
            Get<Image>("Image_box").ShowBox(box);
        Get<Image>("Img_Bg").ShowGround(box);
        ShowTime();
    }

    /// <summary>Shows or hides the mark for the place that the player is choosing a box for.</summary>
    public void ItemSelected(bool isOn) => Get("Image_select").SetActive(isOn && State == TreasureBoxState.Empty);

    protected override void Awake()
    {
        Get<Button>("Btn").AddClick(BtnOnclick);
        Get<Button>("btn_accelerate").AddClick(BtnOnclick);
    }

    private string RankName()
    {
        var neededRank = ExploreBoxUnockDictionary.GetParam(trench + 1)?.MilitaryRank ?? 0;
        return militaryDictionary.GetParam(neededRank) is { } rank ? LangText.GetText(rank.Des) : "";
    }

    private void ShowTime()
    {
        if (State != TreasureBoxState.Opening)
            return;
        var left = CountdownControl.I.GetCountdownTime(TreasureBoxControl.CountdownOf(trench));
        Get<Text>("Text_lefttime").Content = DateTools.SecondToHoursWithoutSecond(left);
    }

    private void BtnOnclick()
    {
        if (!pause.IsOver)
            return;
        switch (State)
        {
            case TreasureBoxState.Locked:
                EasyFunction.ShowMessage(LangText.GetFormat("ExBoxtips14", RankName()));
                break;
            case TreasureBoxState.Empty:
                ItemSelected(isOn: true);
                Windows.Show<TreasureBoxAddUI>();
                break;
            case TreasureBoxState.Opening:
                Windows.Show<TreasureBoxSpeedUpUI>(trench);
                break;
            case TreasureBoxState.Ready:
                pause.Begin();
                Boxes.GetBoxReward(trench);
                break;
        }
    }
}
