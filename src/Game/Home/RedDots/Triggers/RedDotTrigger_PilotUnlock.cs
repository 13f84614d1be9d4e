namespace Proj_pavik;

/// <summary>Shown while the bag contains enough to unlock a new pilot.</summary>
[RedDot(RedDotType.PilotUnlock)]
public sealed class RedDotTrigger_PilotUnlock : NewItemRedDotTrigger
{
    protected override IEnumerable<int> GetCandidateIds() => PilotShowConfigDictionary.GetParamList().Select(static row => row.id);

    protected override bool CheckById(int id) => !PilotControl.I.CheckOwnPilot(id) && CanPay(PilotShowConfigDictionary.GetParam(id)?.UnlockItems);
}
