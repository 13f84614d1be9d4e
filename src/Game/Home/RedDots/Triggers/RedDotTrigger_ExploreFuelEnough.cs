namespace Proj_pavik;

/// <summary>There is fuel for a flight.</summary>
[RedDot(RedDotType.ExploreFuelEnough)]
public sealed class RedDotTrigger_ExploreFuelEnough : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) && ExploreSystemControl.DataFacade.Fuel > 0;
}
