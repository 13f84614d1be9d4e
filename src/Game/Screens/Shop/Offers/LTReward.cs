/*
 * Takes one reward of a surprise gift through its states: locked, open to take, and taken. The
 * state lives in the gift, and this cell only reads and changes it there. Free openings and videos
 * lead to Unlock, while free, video and diamond claims lead to Claim; each of the two first checks
 * the state, so a repeated call changes nothing. SetData must run before ShowMySelf, which picks
 * the button for the present state.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward of a surprise gift. The player first opens it, and then takes what is in it.</summary>
public sealed class LTReward : BaseItem
{
    /// <summary>
    /// Compared with the purchaseType of the reward's row. Any other value leaves an opened reward
    /// without a button to take it.
    /// </summary>
    private const int DiamondPurchaseType = 1, FreePurchaseType = 2, VideoPurchaseType = 3;
    private const float OpenDelaySeconds = 0.5f;

    private LTGiftPack pack = null!;
    private int rewardNumber;
    private LTRewardDetail reward = null!;

    private UserItemData Price => new(Currency.Diamonds, reward.price);

    private GiftPackState State { get => pack.GetGiftPackState(rewardNumber); set => pack.SetRewardState(rewardNumber, value); }

    /// <param name="place">The number of the reward in the gift, from 1.</param>
    public void SetData(LTGiftPack pack, int place)
    {
        this.pack = pack;
        rewardNumber = place;
        reward = FindRewardDetail(pack.GetRewardId(place));
        Get<BtnVideo>("Btn_LockVideo").newAddVideoPlayCallBack(OnAdUnlock, firstReport: $"{reward.id}", secondReport: "1");
        Get<BtnVideo>("Btn_VideoObtain").newAddVideoPlayCallBack(OnAdObtain, firstReport: $"{reward.id}", secondReport: "1");
        // A reward opened earlier shows its contents at once, without the opening animation.
        if (State != GiftPackState.Locked)
            ShowItems();
    }

    /// <summary>Shows the button for what the player can do with the reward now.</summary>
    public void ShowMySelf()
    {
        // The conditions exclude each other, so at most one of the five buttons shows. A locked
        // reward depends on the free openings left in the gift, an opened one on its purchase
        // type.
        var state = State;
        var isFree = pack.FreeUnlock > 0;
        Get("Btn_Lock").SetActive(state == GiftPackState.Locked && isFree);
        Get<BtnVideo>("Btn_LockVideo").UpdateVisibility(state == GiftPackState.Locked && !isFree);
        Get("Btn_Buy").SetActive(state == GiftPackState.CanObtain && reward.purchaseType == DiamondPurchaseType);
        Get("Btn_Obtain").SetActive(state == GiftPackState.CanObtain && reward.purchaseType == FreePurchaseType);
        Get<BtnVideo>("Btn_VideoObtain").UpdateVisibility(state == GiftPackState.CanObtain && reward.purchaseType == VideoPurchaseType);
        Get("Taken").SetActive(state == GiftPackState.Obatained);
        Get<KitButton>("Btn_Buy").SetPrice(Price);
        foreach (var cell in Cells<BoxRewardItem>("Items"))
            cell.SetItemObtain(state == GiftPackState.Obatained);
    }

    protected override void Awake()
    {
        Get<Button>("Btn_Lock").AddClick(OnFreeUnlock);
        Get<Button>("Btn_Obtain").AddClick(() => Claim(PurchaseWay.Free));
        Get<Button>("Btn_Buy").AddClick(OnBuy);
        // The gift's time may end before the video does, but the player still gets the reward.
        Get<BtnVideo>("Btn_LockVideo").NotifiesAfterDestroy = true;
        Get<BtnVideo>("Btn_VideoObtain").NotifiesAfterDestroy = true;
    }

    private static LTRewardDetail FindRewardDetail(int id)
    {
        // An unknown id is logged and replaced by the first row of the table, so the cell still
        // has a reward to show. The table must have at least one row.
        if (LTRewardDetailDictionary.Contain(id))
            return LTRewardDetailDictionary.GetParam(id)!;
        Log.Error("神秘晶石生成错误: " + id);
        return LTRewardDetailDictionary.GetParamList()[0];
    }

    private void OnFreeUnlock()
    {
        if (pack.FreeUnlock < 1)
            return;
        // The number belongs to the gift, so opening one reward for free leaves fewer free
        // openings for the others.
        pack.FreeUnlock--;
        VideoGifts.RecordFreeGift();
        Unlock(PurchaseWay.Free);
    }

    private void OnAdUnlock(bool isWatched)
    {
        if (isWatched)
            Unlock(PurchaseWay.AD);
    }

    private void OnAdObtain(bool isWatched)
    {
        if (isWatched)
            Claim(PurchaseWay.AD);
    }

    private void OnBuy()
    {
        // The order matters: diamonds are taken only once the reward is known to be available, and
        // Claim follows only if the payment succeeds.
        if (State == GiftPackState.CanObtain && UserItemControl.I.TryUseItem(ItemWay.消耗_神秘晶石, Price, showLack: true))
            Claim(PurchaseWay.Buy);
    }

    private void Unlock(PurchaseWay way)
    {
        if (State != GiftPackState.Locked)
            return;
        State = GiftPackState.CanObtain;
        // Counted after the change of state, so it includes this reward. If one other is open and
        // not yet taken, the report says 1 and 2.
        var opened = pack.CountRewards(GiftPackState.CanObtain);
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess, ActivityType.LTGiftPackage, "Unlock", $"{way}", $"{opened - 1}", $"{opened}", "");
        AutoSound.PlaySound(AudioDefine.ui_activation_2029);
        Run(PlayReveal());
        LTGiftPackControl.I.FreshGiftPack();
    }

    private void Claim(PurchaseWay way)
    {
        if (State != GiftPackState.CanObtain)
            return;
        // Counted before the change of state, so this reward is number taken + 1. For the second
        // one claimed, the reports carry 1 and 2.
        var taken = pack.CountRewards(GiftPackState.Obatained);
        // The report names the currency only for a purchase; free and video claims send "0".
        var paidWith = way == PurchaseWay.Buy ? $"{Currency.Diamonds}" : "0";
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess, ActivityType.LTGiftPackage, "Obtain", $"{way}", $"{reward.id}", paidWith, "");
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityReward, ActivityType.LTGiftPackage, $"{way}", $"{reward.id}", $"{taken + 1}");
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.LTGiftPackage, $"{taken}", $"{taken + 1}");
        // Set before the items are given, so that another call to Claim during that step stops at
        // the check above.
        State = GiftPackState.Obatained;
        TempDataManager.Instance.ShowAndGive(reward.packDetail, ItemWay.产出_神秘晶石普通);
        LTGiftPackControl.I.CheckGiftPackContent(pack.Id);
        LTGiftPackControl.I.FreshGiftPack();
    }

    private IEnumerator PlayReveal()
    {
        Get<ClipPlayer>("Img_Lock").Play();
        // Gives the lock's animation half a second before ShowItems hides the lock.
        yield return Wait.Seconds(OpenDelaySeconds);
        ShowItems();
    }

    private void ShowItems()
    {
        // The lock covers the reward until now, so it goes whenever the contents are filled in.
        Get("Img_Lock").SetActive(false);
        Cells<BoxRewardItem>("Items").Show(UserItemControl.GetItemList(reward.packDetail), static (cell, item) =>
        {
            cell.SetData(item, showName: true);
            cell.ShowMySelf();
        });
    }
}
