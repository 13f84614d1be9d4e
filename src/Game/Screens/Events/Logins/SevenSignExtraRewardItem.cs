namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that opens when the missions of the first week have brought enough points.</summary>
public sealed class SevenSignExtraRewardItem : BaseItem
{
    private const int Last = 8;
    private const string Crate = "item_crate";
    private const int RarityOfCrate = 1;

    private int id;
    private Action<int>? showContents;

    private static SevenDailySignControl Signs => SevenDailySignControl.I;

    /// <param name="box">The id of the box's row in <see cref="SevenSignScore"/>.</param>
    /// <param name="onLook">Called with this id when the player taps the box while it can't be opened, to see what is in it.</param>
    public void SetData(int box, Action<int> onLook)
    {
        id = box;
        showContents = onLook;
        Get<Text>("text_jifen").Content = $"{SevenSignScoreDictionary.GetParam(id)?.Score}";
        if (FindPrize() is { } prize)
            Get<KitCell>("img_box").Show(prize.Rate, prize.Sprite, "");
        else
            Get<KitCell>("img_box").Show(RarityOfCrate, Crate, "");
        Refresh();
    }

    public override void Refresh()
    {
        var state = Signs.GetBoxState(id);
        Get<KitCell>("img_box").IsTaken = state == RewardState.Taken;
        Get("Light").SetActive(state == RewardState.Waiting);
        Get<KitBadge>("img_redDot").Show(state == RewardState.Waiting ? 1 : 0);
    }

    protected override void Awake() => Get<Button>("img_box").AddClick(Open);

    private void Open()
    {
        if (Signs.GetBoxState(id) == RewardState.Waiting)
            Signs.TryGetExtraReward(id);
        else if (FindPrize() is { } prize)
            UserItemControl.I.CheckItemDetail(prize.id);
        else
            showContents?.Invoke(id);
        Refresh();
    }

    // Only the last box shows its prize, so that players see what the week is for.
    private STRItem? FindPrize() => id == Last && SevenDailySignControl.GetExtraRewardList(id) is [var first, ..] ? STRItemDictionary.GetParam(first.ID) : null;
}
