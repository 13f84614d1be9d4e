namespace Proj_pavik;

[StandIn("events")]
public sealed class ActivitySystem : RichControlBase<ActivitySystem>
{
    /// <summary>Whether an activity of that type is held.</summary>
    public bool CheckHasActivityType(int type) => false;

    /// <summary>None when that activity is not held.</summary>
    public ActivityInfo? GetTargetActivityInfo(int activityId) => null;

    /// <summary>Opens the activity of that type that brings the ship, or says that there is none now.</summary>
    public void ActiveJump(ActType type, object?[] args) => EasyFunction.ShowMessage(LangText.GetText("ActiveNotOpenTips"));

    /// <summary>Begins and ends activities as their times come.</summary>
    public void CheckActivityOpen() { }

    /// <summary>Opens the activity that the player was on the way to.</summary>
    public void CheckActivityJump() { }
}
