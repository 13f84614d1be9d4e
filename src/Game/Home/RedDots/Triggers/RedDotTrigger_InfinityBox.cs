namespace Proj_pavik;

/// <summary>Shown while the player is strong enough for the infinity mode and can still win boxes there today.</summary>
[RedDot(RedDotType.InfinityBox)]
public sealed class RedDotTrigger_InfinityBox : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.InfinityMode, showMessage: false) && InfinityStageDictionary.GetParamList() is [var first, ..]
            && first.playerRank <= PlayerPropertiesManager.Instance.GetTotalRank() && ChallengeControl.I.CanWinBoxesToday();
}
