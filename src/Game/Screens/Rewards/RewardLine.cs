/*
 * Shows one reward as an item cell with a separate name text; SmallRewardsView fills it through
 * Show, then uses ItemId and Icon to send the picture to the matching counter.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward on the strip of <see cref="SmallRewardsView"/>, with its name.</summary>
internal sealed class RewardLine : BaseItem
{
    private readonly BoxRewardItem rewardCell = new();

    public int ItemId { get; private set; }

    public Image Icon => rewardCell.Get<Image>("Img_Item");

    public void Show(UserItemData reward)
    {
        ItemId = reward.ID;
        rewardCell.SetData(reward, showName: false);
        Get<Text>("Name").Content = LangText.GetText(STRItemDictionary.GetParam(reward.ID)?.Name);
    }

    protected override void Awake() => rewardCell.InstantiateNoNewItem(Get("Cell"));
}
