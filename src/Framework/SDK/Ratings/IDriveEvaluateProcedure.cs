using System.Collections;

namespace VexaSDK;

/// <summary>Asks for a rating and rewards it. A game's subclass provides the window and the reward. Each object is used only once.</summary>
public abstract class IDriveEvaluateProcedure
{
    private const float RewardDelaySeconds = 5;

    private int rewardStarNum = 4;
    private bool isSelected;

    public EvaluateUIType evaluateType { get; private set; } = EvaluateUIType.new3Point4;

    /// <param name="mode">"3.4" or "3.5" of <see cref="EvaluateDefine"/>. With "3.5" the player has to give one more star.</param>
    public void OpenByType(string mode)
    {
        if (mode == EvaluateDefine.EvaluateType3p4)
        {
            evaluateType = EvaluateUIType.new3Point4;
            rewardStarNum = 4;
        }
        else if (mode == EvaluateDefine.EvaluateType3p5)
        {
            evaluateType = EvaluateUIType.new3Point5;
            rewardStarNum = 5;
        }

        OpenDirveEvaluateUI();
    }

    public void SelectStar(int stars)
    {
        if (isSelected)
            return;
        isSelected = true;
        ReportManager.Instance.ReportEvent("jilihaoping", $"{stars}X");
        if (stars >= rewardStarNum)
        {
            AppUserManager.Instance.ShowEvaluate();
            UpdateManager.Instance.StartRoutine(SendRewardAfterDelay());
        }

        CloseDirveEvaluateUI();
        GlobalData.SetIsShowEvaluate(1);
        UserDataPrefs.OnSave();
    }

    protected abstract void OpenDirveEvaluateUI();

    protected abstract void SendReward();

    protected abstract void CloseDirveEvaluateUI();

    // The reward comes after a delay, when the player has seen the store's page.
    private IEnumerator SendRewardAfterDelay()
    {
        yield return Wait.RealSeconds(RewardDelaySeconds);
        SendReward();
    }
}
