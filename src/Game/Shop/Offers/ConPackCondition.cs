/*
 * Decides whether a play event makes a condition pack eligible. ConPackControl.OnPlayEvent looks
 * up the rows by kind of action and passes each with the event's arguments to IsMet, which picks a
 * test by that kind. The tests compare the row's three purchase values with the arguments or with
 * the player's present stars, items or counters.
 */
namespace Proj_pavik;

/// <summary>Checks whether an action of the player meets the condition of a condition pack.</summary>
internal static class ConPackCondition
{
    /// <summary>
    /// In a row it switches a check off; as an argument it means that no number was sent.
    /// </summary>
    private const int AnyValue = -1;

    /// <param name="play">The arguments of the event "AddPlayEvent". The first one, the kind of action, is already known to fit the row.</param>
    public static bool IsMet(LTConditionReward row, object?[] play)
    {
        var second = GetNumber(play, 1);
        var third = GetNumber(play, 2);
        // The box counters are read under the enum name plus the box id, such as A_OpenSupply_3. A
        // ship without data counts as 0 stars.
        return row.purchaseType switch
        {
            PlayEvent.A_Ship_Star_ => MatchesSubject(row, third) && IsInRange(row, PlayerShipControl.I.GetShipData(third)?.Star ?? 0),
            PlayEvent.A_WingmanStar_ => MatchesSubject(row, third) && IsInRange(row, WingmanControl.I.GetWingmanStar(third)),
            PlayEvent.A_OpenSupply_ or PlayEvent.A_OpenEquipment_
                => MatchesSubject(row, third) && IsInRange(row, PlayDataControl.I.GetData($"{row.purchaseType}{third}")),
            PlayEvent.A_UseItem => third != Currency.Energy && MatchesSubject(row, third) && IsInRange(row, UserItemControl.I.GetItemNum(third)),
            PlayEvent.A_UseItemNotEnough or PlayEvent.A_AD_Watch => MatchesSubject(row, third),
            PlayEvent.A_Equipment_Equip => MatchesSubject(row, third) && (row.purchaseValue2 == AnyValue || row.purchaseValue2 != third),
            PlayEvent.P_MissionFinish_Home => MatchesSubject(row, third) && (row.purchaseValue2 == AnyValue || row.purchaseValue2 == second),
            PlayEvent.A_GuideOver or PlayEvent.A_SwitchPage or PlayEvent.A_EnterGame => MatchesSubject(row, second),
            PlayEvent.A_Equipment_Destroy or PlayEvent.A_Equipment_Mix or PlayEvent.A_ExploreUseFuel or PlayEvent.A_ExploreFuelNotEnought => true,
            _ => false,
        };
    }

    /// <summary>
    /// A boxed enum or long isn't an int, so it also yields -1, which then fits only rows that
    /// accept any subject.
    /// </summary>
    private static int GetNumber(object?[] play, int place) => place < play.Length && play[place] is int number ? number : AnyValue;

    private static bool MatchesSubject(LTConditionReward row, int subject) => row.purchaseValue1 == AnyValue || row.purchaseValue1 == subject;

    /// <summary>
    /// Both bounds are inclusive: with 3 and -1, a value of 3 or more passes.
    /// </summary>
    private static bool IsInRange(LTConditionReward row, int value)
        => (row.purchaseValue2 == AnyValue || value >= row.purchaseValue2) && (row.purchaseValue3 == AnyValue || value <= row.purchaseValue3);
}
