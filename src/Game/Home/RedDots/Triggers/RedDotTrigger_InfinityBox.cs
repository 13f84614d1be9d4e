namespace Proj_pavik;

/// <summary>The player is strong enough for the infinity mode, and has room for boxes today.</summary>
[RedDot(RedDotType.InfinityBox)]
public sealed class RedDotTrigger_InfinityBox : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.InfinityMode, showMessage: false) && InfinityStageDictionary.GetParamList() is [var first, ..]
            && first.playerRank <= PlayerPropertiesManager.Instance.GetTotalRank() && ChallengeControl.I.HasRoomForBoxes();
}
