/*
 * Draws one place for a treasure box and reacts to taps according to its state. The item stores
 * only the place and a tap cooldown; the state is read from TreasureBoxControl at each use.
 * TreasureBoxUI creates the items, calls Inititem once on each and later calls Refresh, while the
 * remaining time updates itself every frame.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A place for a treasure box, and what a tap on it does.</summary>
public sealed class TreasureBoxItem : BaseItem
{
    private int trenchId;
    private TapCooldown tapCooldown;

    private static TreasureBoxControl TreasureBoxControl => TreasureBoxControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private TreasureBoxSlotState State => TreasureBoxControl.GetBoxState(trenchId);

    public void Inititem(int place)
    {
        // The place must be stored first, since the rank name, the state and the countdown are all
        // looked up by it.
        trenchId = place;
        Get<Text>("Text_locked").Content = GetRequiredRankName();
        CallEveryFrame(ShowRemainingTime);
        Refresh();
    }

    public override void Refresh()
    {
        // Each node belongs to one state.
        Get("Node_locked").SetActive(State == TreasureBoxSlotState.Locked);
        Get("Node_canput").SetActive(State == TreasureBoxSlotState.Empty);
        Get("Node_lefttime").SetActive(State == TreasureBoxSlotState.Opening);
        Get("Node_available").SetActive(State == TreasureBoxSlotState.Ready);
        var box = TreasureBoxControl.GetBoxDetail(trenchId);
        Get("Image_box").SetActive(box is not null);
        if (box is not null)
            Get<Image>("Image_box").ShowBox(box);
        // The ground is drawn for a place without a box as well: a null box gets the default
        // picture.
        Get<Image>("Img_Bg").ShowBoxBackground(box);
        ShowRemainingTime();
    }

    /// <summary>Shows or hides the mark for the place that the player is choosing a box for.</summary>
    public void ItemSelected(bool isOn) => Get("Image_select").SetActive(isOn && State == TreasureBoxSlotState.Empty);

    protected override void Awake()
    {
        Get<Button>("Btn").AddClick(BtnOnclick);
        Get<Button>("btn_accelerate").AddClick(BtnOnclick);
    }

    /// <summary>
    /// Places count from 0 and the table rows from 1, so place 0 reads row 1. A missing row counts
    /// as rank 0, and a rank without an entry gives an empty text.
    /// </summary>
    private string GetRequiredRankName()
    {
        var neededRank = ExploreBoxUnockDictionary.GetParam(trenchId + 1)?.MilitaryRank ?? 0;
        return militaryDictionary.GetParam(neededRank) is { } rank ? LangText.GetText(rank.Des) : "";
    }

    /// <summary>
    /// Only the text changes here; which node is visible is decided in Refresh.
    /// </summary>
    private void ShowRemainingTime()
    {
        if (State != TreasureBoxSlotState.Opening)
            return;
        var left = CountdownControl.I.GetCountdownTime(TreasureBoxControl.GetCountdownKey(trenchId));
        Get<Text>("Text_lefttime").Content = DateTools.SecondToHoursWithoutSecond(left);
    }

    private void BtnOnclick()
    {
        // Only taking a reward starts the cooldown, but it blocks taps in every state. A quick
        // second tap therefore does not act on the state that the place has after the reward.
        if (!tapCooldown.IsOver)
            return;
        switch (State)
        {
            case TreasureBoxSlotState.Locked:
                EasyFunction.ShowMessage(LangText.GetFormat("ExBoxtips14", GetRequiredRankName()));
                break;
            case TreasureBoxSlotState.Empty:
                // The mark stays while the player chooses a box, and TreasureBoxUI removes it from
                // all places when it wakes up.
                ItemSelected(isOn: true);
                UIModule.Show<TreasureBoxAddUI>();
                break;
            case TreasureBoxSlotState.Opening:
                UIModule.Show<TreasureBoxSpeedUpUI>(trenchId);
                break;
            case TreasureBoxSlotState.Ready:
                tapCooldown.Begin();
                TreasureBoxControl.GetBoxReward(trenchId);
                break;
        }
    }
}
