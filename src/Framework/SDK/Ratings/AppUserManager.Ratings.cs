namespace VexaSDK;

/// <content>Whether it is time to ask what the player thinks of the game.</content>
public sealed partial class AppUserManager
{
    private const string Refusal = "显示评价失败----";

    private float FirstEvaluateTimes;
    private IDriveEvaluateProcedure? driveEvaluate;

    /// <summary>Nobody is asked before the program has run for so many seconds.</summary>
    public void SetFirstEvaluateTimes(float seconds) => FirstEvaluateTimes = seconds;

    /// <summary>Until the game is left.</summary>
    public void SetDriveEvaluateProcedure(IDriveEvaluateProcedure procedure) => driveEvaluate = procedure;

    /// <summary>The player has chosen so many stars where a rating is rewarded.</summary>
    public void DriveEvaluateUserChoise(int StarNum)
    {
        if (driveEvaluate is null)
            CLog.SDKLog("激励评价流程未赋值，请调用:SetDriveEvaluateProcedure");
        else
            driveEvaluate.SelectStar(StarNum);
    }

    /// <summary>Asks what the player thinks of the game, if it is time for that, and tells whether it does.</summary>
    /// <param name="closeBackCall">Is called when the player has answered.</param>
    public bool ShowEvaluate_M(Action? closeBackCall)
    {
        var content = PackedAssets.Load<ResourceCollection>(nameof(ResourceCollection));
        return ShowEvaluate_M(content is { domainGroup: not DomainGroup.None } ? content.Evaluate : null, closeBackCall);
    }

    /// <summary>In the look of that group of servers.</summary>
    /// <inheritdoc cref="ShowEvaluate_M(Action)"/>
    public bool ShowEvaluate_M(DomainGroup domainGroup, Action? closeBackCall)
    {
        if (PackedAssets.Load<SceneObject>("Evaluate" + domainGroup) is { } look)
            return ShowEvaluate_M(look, closeBackCall);
        Log.Warning($"显示评价失败：请导入对应域名[{domainGroup}]的相应评价资源");
        return false;
    }

    /// <param name="EvaluatePrefab">A look of the game's own, see <see cref="EvaluateUI"/>.</param>
    /// <inheritdoc cref="ShowEvaluate_M(Action)"/>
    public bool ShowEvaluate_M(SceneObject? EvaluatePrefab, Action? closeBackCall)
    {
        var mode = AppInfoManager.Instance.GetOnlineConfigParams(EvaluateDefine.Parameter);
        if (FindRefusal(mode) is { } refusal)
        {
            CLog.SDKLog(refusal);
            return false;
        }

        EvaluateUI.ShowEvaluateUI(mode, EvaluatePrefab, closeBackCall);
        return true;
    }

    private string? FindRefusal(string? mode)
    {
        if (SDKToolManager.Instance.GetNetworkingStateStatic() == 0)
            return Refusal + "网络未打开";
        if (GlobalData.IsShowEvaluate == 1)
            return Refusal + "已经弹出了评价";
        GlobalData.CheckNewDay();
        if (GlobalData.LastShowEvaluateUIDay >= GlobalData.Day)
            return Refusal + "今天已经弹出了评价了";
        if (!SDKExtension.IsOpen(SDKOpenFunction.ShowEvaluate))
            return Refusal + "评价开关被关闭";
        if (mode == EvaluateDefine.EvaluateType0)
            return $"{Refusal}{EvaluateDefine.Parameter}在线参数为0";
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
            return Refusal + "开了审核";
        float seconds = SDKToolManager.Instance.GetDurationTimeStatic();
        CLog.SDKLog($"App运行时长为[{seconds}],设置的评价第一次显示时间为[{FirstEvaluateTimes}] 是否显示评价[{seconds >= FirstEvaluateTimes}]");
        if (seconds < FirstEvaluateTimes)
            return Refusal + "时长还未达到";
        if (mode is not (EvaluateDefine.EvaluateType3p4 or EvaluateDefine.EvaluateType3p5))
            return null;
        // The game itself asks for ratings that are rewarded.
        CLog.SDKLog("使用激励评价");
        return "显示激励评价失败----该用户是自然量用户";
    }
}
