namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that opens when the missions of the first week have brought enough points.</summary>
public sealed class SevenSignExtraRewardItem : BaseItem
{
    private const int LastBoxId = 8;
    private const string CrateSprite = "item_crate";
    private const int CrateRarity = 1;

    private int boxId;
    private Action<int>? showContents;

    private static SevenDailySignControl SevenDailySignControl => SevenDailySignControl.I;

    /// <param name="box">The id of the box's row in <see cref="SevenSignScore"/>.</param>
    /// <param name="onLook">Called with this id when the player taps the box while it can't be opened, to see what is in it.</param>
    public void SetData(int box, Action<int> onLook)
    {
        boxId = box;
        showContents = onLook;
        Get<Text>("text_jifen").Content = $"{SevenSignScoreDictionary.GetParam(boxId)?.Score}";
        if (FindFinalPrize() is { } prize)
            Get<KitCell>("img_box").Show(prize.Rate, prize.Sprite, "");
        else
            Get<KitCell>("img_box").Show(CrateRarity, CrateSprite, "");
        Refresh();
    }

    public override void Refresh()
    {
        var state = SevenDailySignControl.GetBoxState(boxId);
        Get<KitCell>("img_box").HasCheckMark = state == RewardState.Claimed;
        Get("Light").SetActive(state == RewardState.Claimable);
        Get<KitBadge>("img_redDot").Show(state == RewardState.Claimable ? 1 : 0);
    }

    protected override void Awake() => Get<Button>("img_box").AddClick(ClaimOrShowContents);

    private void ClaimOrShowContents()
    {
        if (SevenDailySignControl.GetBoxState(boxId) == RewardState.Claimable)
            SevenDailySignControl.TryGetExtraReward(boxId);
        else if (FindFinalPrize() is { } prize)
            UserItemControl.I.CheckItemDetail(prize.id);
        else
            showContents?.Invoke(boxId);
        Refresh();
    }

    // Only the last box shows its prize, so that players see what the week is for.
    private STRItem? FindFinalPrize()
        => boxId == LastBoxId && SevenDailySignControl.GetExtraRewardList(boxId) is [var first, ..] ? STRItemDictionary.GetParam(first.ID) : null;
}
