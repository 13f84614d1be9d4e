namespace VexaSDK;

/// <content>Decides whether it is time to ask the player for a rating of the game.</content>
public sealed partial class AppUserManager
{
    private const string RatingRefusalLogPrefix = "显示评价失败----";

    private float FirstEvaluateTimes;
    private IDriveEvaluateProcedure? driveEvaluate;

    /// <summary>Sets how many seconds the program has to run before the player is asked for a rating.</summary>
    public void SetFirstEvaluateTimes(float seconds) => FirstEvaluateTimes = seconds;

    /// <summary>Sets the game's own procedure for ratings with a reward. It is used until the player leaves the game.</summary>
    public void SetDriveEvaluateProcedure(IDriveEvaluateProcedure procedure) => driveEvaluate = procedure;

    /// <summary>Called when the player has chosen a number of stars in a rating with a reward.</summary>
    public void DriveEvaluateUserChoise(int StarNum)
    {
        if (driveEvaluate is null)
            CLog.SDKLog("激励评价流程未赋值，请调用:SetDriveEvaluateProcedure");
        else
            driveEvaluate.SelectStar(StarNum);
    }

    /// <summary>Asks the player for a rating of the game if it is time for that, and returns whether it has asked.</summary>
    /// <param name="closeBackCall">Called when the window has closed, with or without a rating.</param>
    public bool ShowEvaluate_M(Action? closeBackCall)
    {
        var content = PackedAssets.Load<ResourceCollection>(nameof(ResourceCollection));
        return ShowEvaluate_M(content is { domainGroup: not DomainGroup.None } ? content.Evaluate : null, closeBackCall);
    }

    /// <summary>Asks the player for a rating as <see cref="ShowEvaluate_M(Action)"/> does, but with the window of the given group of servers.</summary>
    /// <inheritdoc cref="ShowEvaluate_M(Action)"/>
    public bool ShowEvaluate_M(DomainGroup domainGroup, Action? closeBackCall)
    {
        if (PackedAssets.Load<SceneObject>("Evaluate" + domainGroup) is { } look)
            return ShowEvaluate_M(look, closeBackCall);
        Log.Warning($"显示评价失败：请导入对应域名[{domainGroup}]的相应评价资源");
        return false;
    }

    /// <param name="EvaluatePrefab">The game's own template for the window, see <see cref="EvaluateUI"/>.</param>
    /// <inheritdoc cref="ShowEvaluate_M(Action)"/>
    public bool ShowEvaluate_M(SceneObject? EvaluatePrefab, Action? closeBackCall)
    {
        var mode = AppInfoManager.Instance.GetOnlineConfigParams(EvaluateDefine.ParameterName);
        if (GetRatingRefusalReason(mode) is { } refusal)
        {
            CLog.SDKLog(refusal);
            return false;
        }

        EvaluateUI.ShowEvaluateUI(mode, EvaluatePrefab, closeBackCall);
        return true;
    }

    private string? GetRatingRefusalReason(string? mode)
    {
        if (SDKToolManager.Instance.GetNetworkingStateStatic() == 0)
            return RatingRefusalLogPrefix + "网络未打开";
        if (GlobalData.IsShowEvaluate == 1)
            return RatingRefusalLogPrefix + "已经弹出了评价";
        GlobalData.CheckNewDay();
        if (GlobalData.LastShowEvaluateUIDay >= GlobalData.Day)
            return RatingRefusalLogPrefix + "今天已经弹出了评价了";
        if (!SDKExtension.IsOpen(SDKOpenFunction.ShowEvaluate))
            return RatingRefusalLogPrefix + "评价开关被关闭";
        if (mode == EvaluateDefine.EvaluateType0)
            return $"{RatingRefusalLogPrefix}{EvaluateDefine.ParameterName}在线参数为0";
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
            return RatingRefusalLogPrefix + "开了审核";
        float seconds = SDKToolManager.Instance.GetDurationTimeStatic();
        CLog.SDKLog($"App运行时长为[{seconds}],设置的评价第一次显示时间为[{FirstEvaluateTimes}] 是否显示评价[{seconds >= FirstEvaluateTimes}]");
        if (seconds < FirstEvaluateTimes)
            return RatingRefusalLogPrefix + "时长还未达到";
        if (mode is not (EvaluateDefine.EvaluateType3p4 or EvaluateDefine.EvaluateType3p5))
            return null;
        // In the modes "3.4" and "3.5" the player gets a reward for a rating, and the game itself asks for the rating.
        CLog.SDKLog("使用激励评价");
        return "显示激励评价失败----该用户是自然量用户";
    }
}
