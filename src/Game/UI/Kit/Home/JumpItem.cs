using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A way to get something: leads to the screen of a row of <see cref="JumpUICheck"/>.</summary>
public sealed class JumpItem : Component
{
    public Image Img_JI = null!;
    public Text Txt_JI = null!;
    public Button Btn_JI = null!;

    /// <summary>A row that leads nowhere leaves it as it is.</summary>
    /// <param name="isOpen">Off, it only tells of the place, without a button around it.</param>
    public void SetData(int rowId, bool isOpen)
    {
        if (JumpUICheckDictionary.GetParam(rowId) is not { Name.Length: > 0 } row)
            return;
        Img_JI.SetSpriteAuto(row.Sprite);
        Txt_JI.Content = LangText.GetText(row.Name);
        Btn_JI.AddClick(() => Jump(row.EnumCount));
        Btn_JI.IsInteractable = isOpen;
        GetComponent<KitButton>()?.Picture?.Enabled = isOpen;
        SceneObject.SetActive(true);
    }

    private static void Jump(UIEnum screen)
    {
        UIOrderManager.Instance.ClearWayToPages();
        EasyFunction.TryCloseView<RuleUI>();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen);
    }
}
