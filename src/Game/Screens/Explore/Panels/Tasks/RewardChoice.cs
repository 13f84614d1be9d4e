/*
 * Binds the button once, in Awake, to a handler that reads a field, so Show can swap the reward
 * and its callback without adding another click handler.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward, and the button that chooses it.</summary>
public sealed class RewardChoice : BaseItem
{
    private readonly BoxRewardItem reward = new();
    private Action? onRewardChosen;

    public void Show(UserItemData item, Action onChosen)
    {
        reward.SetData(item, showName: true);
        onRewardChosen = onChosen;
    }

    protected override void Awake()
    {
        reward.InstantiateNoNewItem(Get("BoxReward"));
        Get<Button>("btn_item").AddClick(() => onRewardChosen?.Invoke());
    }
}
