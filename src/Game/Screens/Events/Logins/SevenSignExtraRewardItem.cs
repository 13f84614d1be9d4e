namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that points of the first week open. The last one shows what it holds.</summary>
public sealed class SevenSignExtraRewardItem : BaseItem
{
    private const int Last = 8;
    private const string Crate = "item_crate";
    private const int RarityOfCrate = 1;

    private int id;
    private Action<int>? showContents;

    private static SevenDailySignControl Signs => SevenDailySignControl.I;

    /// <param name="box">A row's id.</param>
    /// <param name="onLook">The player wants to see what is in it.</param>
    public void SetData(int box, Action<int> onLook)
    {
        (id, showContents) = (box, onLook);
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

    // Everybody is to see what the week is for.
    private STRItem? FindPrize() => id == Last && SevenDailySignControl.GetExtraRewardList(id) is [var first, ..] ? STRItemDictionary.GetParam(first.ID) : null;
}
