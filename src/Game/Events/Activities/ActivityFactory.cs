namespace Proj_pavik;

/// <summary>Makes the records of events.</summary>
public static class ActivityFactory
{
    /// <summary>An event that begins now; none, with a line in the log, for a row that makes no sense.</summary>
    public static ActivityInfo? CreateActivity(ActType type, int activityId) => Create(type, activityId, activity => activity.InitActivity(activityId));

    /// <summary>One that began earlier.</summary>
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
