namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that opens when the tasks of the day have brought enough points. The last box leads to the wheel.</summary>
public sealed class ActivityLevelItem : BaseItem
{
    private const float ReachedBoxScale = 1.28f;

    private ActivityLevel box = null!;

    public void SetData(ActivityLevel row)
    {
        box = row;
        var state = TasksControl.GetBoxState(box);
        Get<Text>("Txt_Reach").Content = $"{box.activity}";
        Get<Image>("Img_ReachBox").SetSpriteAuto(box.boxImg);
        Get("Img_Available").SetActive(state == TaskState.Reached);
        Get("Img_HasObtain").SetActive(state == TaskState.Claimed);
        Get("Box").Transform.LocalScale = new Vector3(state == TaskState.Reached ? ReachedBoxScale : 1);
    }

    protected override void Awake() => Get<Button>("Box").AddClick(() =>
    {
        if (box.boxKey == TasksControl.WheelBoxIndex)
            FerroxEntry.GetModule<UIModule>().Show<ActivityWheelUI>();
        else if (TasksControl.GetBoxState(box) == TaskState.Reached)
            TasksControl.I.ObtainBox(box);
        else
            FerroxEntry.GetModule<UIModule>().Show<ActivityLvTipUI>(box.id);
    });
}
