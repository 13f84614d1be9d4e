namespace Proj_pavik;

/// <summary>Creates the <see cref="ActivityInfo"/> of an event.</summary>
public static class ActivityFactory
{
    /// <summary>Creates the record of an event that begins now. If the row of the event is invalid, logs that and returns null.</summary>
    public static ActivityInfo? CreateActivity(ActType type, int activityId) => Create(type, activityId, activity => activity.InitActivity(activityId));

    /// <summary>Creates the record of an event that began earlier.</summary>
    /// <inheritdoc cref="CreateActivity(ActType, int)"/>
    public static ActivityInfo? CreateActivity(ActType type, int activityId, long endTime, long closeTime)
        => Create(type, activityId, activity => activity.InitActivity(activityId, endTime, closeTime));

    private static ActivityInfo? Create(ActType type, int activityId, Action<ActivityInfo> read)
    {
        ActivityInfo? activity = type switch
        {
            ActType.Piece => new ActivityInfo_Piece(),
            ActType.CallOfShip => new ActivityInfo_CallOfShip(),
            ActType.ShipUpstar => new ActivityInfo_ShipUpStar(),
            _ => null,
        };
        if (activity is null)
        {
            Log.Error("不合法的创建类型");
            return null;
        }

        try
        {
            read(activity);
            return activity;
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            Log.Error($"Event {activityId} isn't held, because its row can't be read: {failure.Message}");
            return null;
        }
    }
}
