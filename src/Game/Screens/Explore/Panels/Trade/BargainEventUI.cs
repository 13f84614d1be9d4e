namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player can bargain with a merchant, who then lowers the price or refuses to sell.</summary>
public sealed class BargainEventUI : IEventBase_New
{
    // The value for a chance of 100 %. All chances here are given in ten-thousandths.
    private const int FullChance = 10000;

    /// <summary>The text with the merchant's answer.</summary>
    public Text EventDes = null!;

    public Button BtnBargain = null!;
    public Button BtnBuy = null!;
    public Button BtnLeave = null!;
    public BtnVideo ADGetBtn = null!;

    /// <summary>The list for the goods. Its last child is the cell that is copied.</summary>
    public SceneObject BoxReward = null!;

    private Cells<BoxRewardItem> goodsCells = null!;
    private bool isBargained;
    private UserItemData goodsItem;
    private UserItemData priceItem;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        isBargained = false;
        goodsItem = DrawRandomItem(0);
        goodsCells.Show([goodsItem]);
        SetPrice(GetInt(2));
        UpdateButtons(canBargain: true, canBuy: true, canLeave: true);
    }

    protected override void OnCreated()
    {
        goodsCells = new Cells<BoxRewardItem>(BoxReward);
        BtnBargain.AddClick(Bargain);
        BtnBuy.AddClick(Buy);
        BtnLeave.AddClick(Finish);
        BindVideoButton(ADGetBtn, () => UpdateButtons(canBargain: true, canBuy: false, canLeave: true));
    }

    private void Bargain()
    {
        if (isBargained || !CanDecide)
            return;
        isBargained = RandomHelper.Random(0, FullChance - 1) < GetInt(3);
        EasyFunction.ShowMessage($"{LangText.GetText(isBargained ? "Bargainsuccess" : "Bargainfail")} !!!");
        EventDes.Content = LangText.GetText(GetStr(isBargained ? 5 : 6));
        if (isBargained)
            SetPrice(GetInt(4));
        UpdateButtons(canBargain: false, canBuy: isBargained, canLeave: true, canWatch: !isBargained);
    }

    private void Buy()
    {
        if (!CanDecide)
            return;
        if (!TryPayAndDecide(ItemWay.产出_探索交易事件, priceItem))
        {
            // The offer stays, so that the player can get what is missing and come back.
            EasyFunction.ShowMessage($"{LangText.GetText(STRItemDictionary.GetParam(priceItem.ID)?.Name)}{LangText.GetText("buzu")}");
            return;
        }

        UpdateButtons(canBargain: false, canBuy: false, canLeave: false);
        GiveRewardsAndContinue(ItemWay.产出_探索交易事件, goodsItem);
    }

    private void SetPrice(int price)
    {
        priceItem = new UserItemData(GetInt(1), price);
        BtnBuy.GetComponent<KitButton>()?.SetPrice(priceItem);
    }

    private void UpdateButtons(bool canBargain, bool canBuy, bool canLeave, bool canWatch = false)
    {
        BtnBargain.SceneObject.SetActive(canBargain);
        BtnBuy.SceneObject.SetActive(canBuy);
        BtnLeave.SceneObject.SetActive(canLeave);
        ADGetBtn.UpdateVisibility(canWatch);
        IgnoreTapsBriefly();
    }
}
