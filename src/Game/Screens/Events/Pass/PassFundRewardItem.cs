namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward of the pass fund. A click takes it, or opens its details while the player can't take it yet.</summary>
public sealed class PassFundRewardItem : BaseItem
{
    private int rowId;
    private int trackId;
    private Action? onClaimed;

    /// <param name="onTaken">Called when the player has taken the reward.</param>
    public void SetData(int row, int track, Action onTaken)
    {
        rowId = row;
        this.trackId = track;
        onClaimed = onTaken;
        var reward = PassFundControl.GetReward(row, track);
        var item = STRItemDictionary.GetParam(reward.ID)!;
        Get<KitCell>("Cell").Show(item.Rate, item.Sprite, $"{reward.Num}");
        RefreshSelf();
    }

    public void RefreshSelf()
    {
        var state = PassFundControl.GetItemState(rowId, trackId);
        Get<KitCell>("Cell").HasCheckMark = state == PassFundControl.ClaimedState;
        Get("img_redDot").SetActive(state == PassFundControl.ClaimableState);
        Get("img_lock").SetActive(trackId != PassFundControl.FreeTrack && !PassFundControl.CheckFundLock(trackId));
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(() =>
    {
        if (PassFundControl.TryGetReward(rowId, trackId))
        {
            RefreshSelf();
            onClaimed?.Invoke();
        }
        else if (PassFundControl.GetItemState(rowId, trackId) == PassFundControl.LockedState)
        {
            UserItemControl.I.CheckItemDetail(PassFundControl.GetReward(rowId, trackId).ID);
        }
    });
}
