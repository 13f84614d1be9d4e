namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that opens when the missions of the first week have brought enough points.</summary>
public sealed class SevenSignExtraRewardItem : BaseItem
{
    private const int Last = 8;
    private const string CrateSprite = "item_crate";
    private const int CrateRarity = 1;

    private int id;
    private Action<int>? showContents;

    private static SevenDailySignControl SignInControl => SevenDailySignControl.I;

    /// <param name="box">The id of the box's row in <see cref="SevenSignScore"/>.</param>
    /// <param name="onLook">Called with this id when the player taps the box while it can't be opened, to see what is in it.</param>
    public void SetData(int box, Action<int> onLook)
    {
        id = box;
        showContents = onLook;
        Get<Text>("text_jifen").Content = $"{SevenSignScoreDictionary.GetParam(id)?.Score}";
        if (FindFinalPrize() is { } prize)
            Get<KitCell>("img_box").Show(prize.Rate, prize.Sprite, "");
        else
            Get<KitCell>("img_box").Show(CrateRarity, CrateSprite, "");
        Refresh();
    }

    public override void Refresh()
    {
        var state = SignInControl.GetBoxState(id);
        Get<KitCell>("img_box").HasTick = state == RewardState.Taken;
        Get("Light").SetActive(state == RewardState.Waiting);
        Get<KitBadge>("img_redDot").Show(state == RewardState.Waiting ? 1 : 0);
    }

    protected override void Awake() => Get<Button>("img_box").AddClick(Open);

    private void Open()
    {
        if (SignInControl.GetBoxState(id) == RewardState.Waiting)
            SignInControl.TryGetExtraReward(id);
        else if (FindFinalPrize() is { } prize)
            UserItemControl.I.CheckItemDetail(prize.id);
        else
            showContents?.Invoke(id);
        Refresh();
    }

    // Only the last box shows its prize, so that players see what the week is for.
    private STRItem? FindFinalPrize()
        => id == Last && SevenDailySignControl.GetExtraRewardList(id) is [var first, ..] ? STRItemDictionary.GetParam(first.ID) : null;
}
