namespace Proj_pavik;

/// <summary>How quickly the skill and the shield of a ship charge, as the row of its weapons says.</summary>
/// <param name="FirstChargeSeconds">How many seconds the first charge takes; 0 if it takes as long as all later charges.</param>
/// <param name="RestartsOnWeaponChange">Whether charging begins anew even when the same ship gets new weapons.</param>
/// <param name="MaxShieldCharges">The most charges of the shield; null for a ship whose shield does not charge.</param>
internal sealed record SkillCharge(int FirstChargeSeconds, int RechargeSeconds, bool RestartsOnWeaponChange, int? MaxShieldCharges)
{
    /// <summary>Reads how a ship charges from the row of its weapons; null for a ship without a skill, or when the event hides the bar.</summary>
    public static SkillCharge? Parse(object?[]? args, string eventName, PlayerShipWeapon? row)
    {
        if (row is null || row.SkillID.Length == 0 || args.Read<int>(1, eventName) < 1)
            return null;
        if (row.SkillID[0].Split(';') is not [var first, var regular, .. var rest])
        {
            Log.Error($"The skill of weapon {row.id} does not charge, because '{row.SkillID[0]}' should begin with two times and a ';' between them.");
            return null;
        }

        return new SkillCharge(Evaluate(first), Evaluate(regular), rest is ["1", ..], row.SkillID.Length > 1 ? Evaluate(row.SkillID[1]) : null);
    }

    private static int Evaluate(string text) => AttributeInterPreter.ConvorStringToInt(text, StageDataManager.RuntimePlayer);
}
