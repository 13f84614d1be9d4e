namespace Proj_pavik;

/// <summary>Something that can be done for a pilot: for one of them, or for anybody.</summary>
public abstract class PilotRedDotTrigger : RedDotTriggerBase
{
    protected static PilotControl Pilots => PilotControl.I;

    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is RDT_Args_ID one)
            return PilotShowConfigDictionary.GetParam(one.ID) is { } chosen && Check(chosen);
        foreach (var pilot in PilotShowConfigDictionary.GetParamList())
            if (Check(pilot))
                return true;
        return false;
    }

    protected abstract bool Check(PilotShowConfig pilot);
}
