using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shows a condition pack: its contents, how long it is on offer, and its price or a video that pays for it.</summary>
public abstract class ConPackContent : Component, IConPackContent
{
    public Text Title = null!;
    public Text Words = null!;
    public Text DiscountText = null!;
    public CountdownText TimeLeftText = null!;
    public SceneObject RewardsParent = null!;
    public Button LeaveButton = null!;
    public Button BuyButton = null!;
    public BtnVideo VideoButton = null!;

    private Cells<BoxRewardItem>? rewardCells;
    private LTConditionReward? videoPackConfig;

    protected LTConditionReward PackConfig { get; private set; } = new();

    protected static ConPackUI? Window => FerroxEntry.GetModule<UIModule>().GetUI<ConPackUI>();

    public void SetData(LTConditionReward row)
    {
        PackConfig = row;
        BuyButton.GetComponent<KitButton>()!.IgnoreTapsBriefly();
        // When the video ends, the pack's time may be over, and this object may show another pack. So the pack is remembered when the video begins.
        VideoButton.newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                ConPackControl.I.BuyLTC_AD(videoPackConfig!);
        }, () => videoPackConfig = PackConfig, firstReport: $"{row.id}");
        RefreshItem();
        rewardCells ??= new Cells<BoxRewardItem>(RewardsParent);
        rewardCells.Show(UserItemControl.GetItemList(row.packDetail), static (cell, item) =>
        {
            cell.SetData(item, showName: true);
            cell.ShowMySelf();
        });
    }

    public virtual void RefreshItem()
    {
        Title.Content = LangText.GetText(PackConfig.topic);
        Words.Content = LangText.GetText(PackConfig.desc);
        DiscountText.Content = PackConfig.discount;
        DiscountText.Transform.Parent!.SceneObject.SetActive(PackConfig.discount.Length > 0);
        TimeLeftText.CountdownKey = ConPackControl.GetCountdownKey(PackConfig.id);
        var price = PackConfig.price == 0 ? null : ProductControl.I.GetPrice(PackConfig.price);
        BuyButton.SceneObject.SetActive(price is not null);
        if (price is { } cost)
            BuyButton.GetComponent<KitButton>()!.SetPrice(cost);
        VideoButton.UpdateVisibility(PackConfig.price == 0);
    }

    protected override void OnCreated()
    {
        VideoButton.NotifiesAfterDestroy = true;
        LeaveButton.AddClick(static () => Window?.CloseSelf());
        BuyButton.AddClick(() =>
        {
            // While this is set, a player who lacks the diamonds isn't told where to get some.
            UserItemControl.I.HasShowConPack = false;
            ProductControl.I.Buy(PackConfig.price);
        });
    }

    protected override void OnDestroyed() => rewardCells?.Clear();
}
