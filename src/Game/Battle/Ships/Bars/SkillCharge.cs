namespace Proj_pavik;

/// <summary>How the skill and the shield of a ship charge.</summary>
/// <param name="FirstSeconds">For the first time; 0 when it is like the others.</param>
/// <param name="StartsAnew">Also when the same ship gets new weapons.</param>
/// <param name="ShieldMax">None for a ship whose shield does not charge.</param>
internal sealed record SkillCharge(int FirstSeconds, int Seconds, bool StartsAnew, int? ShieldMax)
{
    /// <summary>None for a ship without, or when the event that brings the row hides it.</summary>
    public static SkillCharge? Read(object?[]? args, string eventName, PlayerShipWeapon? row)
    {
        if (row is null || row.SkillID.Length == 0 || args.Read<int>(1, eventName) < 1)
            return null;
        if (row.SkillID[0].Split(';') is not [var first, var regular, .. var rest])
        {
            Log.Error($"'{row.SkillID[0]}' of weapon row {row.id} does not name two times, so nothing charges.");
            return null;
        }

        return new SkillCharge(Evaluate(first), Evaluate(regular), rest is ["1", ..], row.SkillID.Length > 1 ? Evaluate(row.SkillID[1]) : null);
    }

    private static int Evaluate(string text) => AttributeInterPreter.ConvorStringToInt(text, StageDataManager.RuntimePlayer);
}
