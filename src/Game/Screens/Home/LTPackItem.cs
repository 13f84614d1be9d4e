using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A button on the home screen that leads to a group of condition packs, and shows how long the first pack of the group is still offered.</summary>
public sealed class LTPackItem : Component
{
    public Image Img_Pack = null!;
    public Text Txt_ConPackName = null!;
    public CountdownText Txt_ConPackTime = null!;
    public RedDotItem_ByID redDot = null!;

    private int groupId;

    /// <param name="group">See <see cref="LTConditionReward.groupID"/>.</param>
    public void SetData(int group)
    {
        groupId = group;
        RefreshItem();
    }

    public void RefreshItem()
    {
        if (ConPackControl.I.GetFirstItem(groupId) is not { } pack)
        {
            SceneObject.SetActive(false);
            return;
        }

        Img_Pack.SetSpriteAuto(pack.Sprite);
        Txt_ConPackName.Content = LangText.GetText(pack.name);
        Txt_ConPackTime.CountdownKey = ConPackControl.GetCountdownKey(pack.id);
        redDot.SetID(groupId);
    }

    protected override void OnCreated() => GetComponent<Button>()?.AddClick(() => FerroxEntry.GetModule<UIModule>().Show<ConPackUI>(groupId, 0));
}
