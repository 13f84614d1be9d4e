namespace Proj_pavik;

/// <summary>The base of triggers for improvements of pilots. They can be asked about a certain pilot, or about all.</summary>
public abstract class PilotRedDotTrigger : RedDotTriggerBase
{
    protected static PilotControl PilotControl => PilotControl.I;

    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return PilotShowConfigDictionary.GetParam(one.ID) is { } chosen && CheckPilot(chosen);
        foreach (var pilot in PilotShowConfigDictionary.GetParamList())
            if (CheckPilot(pilot))
                return true;
        return false;
    }

    protected abstract bool CheckPilot(PilotShowConfig pilot);
}
