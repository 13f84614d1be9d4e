namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the most important reward large and with its name: a ship, wingman or pilot, or if there is none, the rarest reward.</summary>
internal sealed class FeaturedRewardView
{
    // The sparks start when the cell has almost reached its place.
    private const float SparksDelaySeconds = 0.2f;

    private readonly UIObject window;
    private readonly BoxRewardItem rewardCell = new();
    private (UserTempPackage Reward, int Item) displayedReward;

    public FeaturedRewardView(UIObject window)
    {
        this.window = window;
        rewardCell.InstantiateNoNewItem(window.Get("Subject"));
    }

    /// <summary>Whether a new ship, wingman or pilot is presented in a window of its own; the game shows the next reward only after that.</summary>
    public static bool IsNewUnitPresented => EasyFunction.IsOpenView<GetShipUI>() || EasyFunction.IsOpenView<PilotShowUI>();

    /// <returns>The reward that is shown, or null if there is none.</returns>
    public UserTempPackage? ShowBestReward(IEnumerable<UserTempPackage> rewards)
    {
        var best = rewards.Where(static reward => reward.mItemNum > 0).MaxBy(static reward => (IsShipWingmanOrPilot(reward), GetRarity(reward)));
        window.Get("Subject").SetActive(best is not null);
        if (best is null)
            return null;
        rewardCell.SetData(best, showName: false);
        if (displayedReward == (best, best.mItemID))
            return best;
        displayedReward = (best, best.mItemID);
        rewardCell.HideMySelf();
        rewardCell.ShowMySelf();
        Tween.CallAfter(SparksDelaySeconds, window.Get<LightAndSparks>("Sparks").Play).EndWhenDestroyed(window.transform).UseUnscaledTime();
        window.Get<Text>("SubjectName").Content = LangText.GetText(best.mEquipment?.equipment.name ?? best.mSTRItem?.Name);
        window.Get<Text>("SubjectName").Color = ColorConst.GetBigRewardNameColor(GetRarity(best));
        window.Get<Text>("SubjectWords").Content = LangText.GetText(best.mSTRItem?.Des);
        return best;
    }

    // Whether the reward is a ship, wingman or pilot. These are more important than all other rewards.
    private static bool IsShipWingmanOrPilot(UserTempPackage reward)
        => reward.mSTRItem?.Type is STRItemType.PlayerShip or STRItemType.WingMan or STRItemType.PilotPlayer;

    private static int GetRarity(UserTempPackage reward) => reward.mEquipment?.equipment.Rare ?? reward.mSTRItem?.Rate ?? 0;
}
