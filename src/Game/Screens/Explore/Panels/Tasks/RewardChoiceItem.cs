/*
 * Shows one reward and runs the callback that came with it when the button is pressed.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward, and the button that chooses it.</summary>
public sealed class RewardChoiceItem : BaseItem
{
    private readonly BoxRewardItem rewardCell = new();
    private Action? onRewardChosen;

    public void Show(UserItemData item, Action onChosen)
    {
        rewardCell.SetData(item, showName: true);
        // The click handler reads this field when pressed, so only the latest callback runs.
        onRewardChosen = onChosen;
    }

    protected override void Awake()
    {
        rewardCell.InstantiateNoNewItem(Get("BoxReward"));
        Get<Button>("btn_item").AddClick(() => onRewardChosen?.Invoke());
    }
}
