using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shows what is in the reward box beside a lamp of the endless lane.</summary>
public sealed class ChallengeRewardShowItem : Component
{
    public SortRwdByHorizontal reward = null!;

    private RewardStrip? rewardStrip;

    public void SetRwds(EndlessReward? row)
    {
        if (row is null)
            return;
        rewardStrip ??= new RewardStrip(reward, new Vector2(-180, -45), scale: 1.1f, spacing: 30) { ShowsCounts = false };
        rewardStrip.Show(row.rewardLst, ChallengeControl.I.IsGetedEndlessRwd(row.id));
    }
}
