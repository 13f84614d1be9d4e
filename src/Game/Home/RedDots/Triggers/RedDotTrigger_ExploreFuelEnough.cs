namespace Proj_pavik;

/// <summary>Shown while there is enough fuel for a flight in the explore mode.</summary>
[RedDot(RedDotType.ExploreFuelEnough)]
public sealed class RedDotTrigger_ExploreFuelEnough : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) && ExploreSystemControl.DataFacade.Fuel > 0;
}
