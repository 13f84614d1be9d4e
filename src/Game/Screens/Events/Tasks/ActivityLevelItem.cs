/*
 * Shows one points box in the state that TasksControl reports, and decides what a tap on it does.
 * SetData has to come before the first tap, because the handler reads the stored row and asks for
 * its state again at that moment.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that opens when the tasks of the day have brought enough points. The last box leads to the wheel.</summary>
public sealed class ActivityLevelItem : BaseItem
{
    private const float ReachedBoxScale = 1.28f;

    private ActivityLevel boxConfig = null!;

    public void SetData(ActivityLevel row)
    {
        boxConfig = row;
        var state = TasksControl.GetBoxState(boxConfig);
        Get<Text>("Txt_Reach").Content = $"{boxConfig.activity}";
        Get<Image>("Img_ReachBox").SetSpriteAuto(boxConfig.boxImg);
        Get("Img_Available").SetActive(state == TaskState.Reached);
        Get("Img_HasObtain").SetActive(state == TaskState.Claimed);
        Get("Box").Transform.LocalScale = new Vector3(state == TaskState.Reached ? ReachedBoxScale : 1);
    }

    /// <summary>
    /// The wheel box is tested first, so it opens the wheel in whatever state it is and never
    /// reaches ObtainBox. Any other box is taken when reached, and otherwise shows its details.
    /// </summary>
    protected override void Awake() => Get<Button>("Box").AddClick(() =>
    {
        if (boxConfig.boxKey == TasksControl.WheelBoxIndex)
            FerroxEntry.GetModule<UIModule>().Show<ActivityWheelUI>();
        else if (TasksControl.GetBoxState(boxConfig) == TaskState.Reached)
            TasksControl.I.ObtainBox(boxConfig);
        else
            FerroxEntry.GetModule<UIModule>().Show<ActivityLvTipUI>(boxConfig.id);
    });
}
