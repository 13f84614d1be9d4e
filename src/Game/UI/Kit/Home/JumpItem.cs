using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A way to get something: leads to the screen of a row of <see cref="JumpUICheck"/>.</summary>
public sealed class JumpItem : Component
{
    private const float BesideIcon = 160;

    public Image Img_JI = null!;
    public Text Txt_JI = null!;
    public Button Btn_JI = null!;

    /// <summary>A row that leads nowhere leaves it as it is.</summary>
    /// <param name="isOpen">Off, it only tells of the place, without a button around it.</param>
    /// <param name="held">The item that the player only has to take there; 0 for none.</param>
    public void SetData(int rowId, bool isOpen, int held = 0)
    {
        if (JumpUICheckDictionary.GetParam(rowId) is not { Name.Length: > 0 } row)
            return;
        Img_JI.SetSpriteAuto(row.Sprite);
        Txt_JI.Content = LangText.GetText(row.Name);
        Btn_JI.AddClick(() => Jump(row.EnumCount, held));
        if (held > 0)
            GetComponent<KitButton>()?.Show(ButtonLook.Take);
        if (!isOpen)
            ShowAsNote();
        SceneObject.SetActive(true);
    }

    private void ShowAsNote()
    {
        Btn_JI.IsInteractable = false;
        GetComponent<KitButton>()?.Picture?.Enabled = false;
        if (GetComponent<HorizontalLayoutGroup>() is { } row)
            (row.ChildAlignment, row.PaddingLeft) = (Alignment.MiddleLeft, BesideIcon);
    }

    private static void Jump(UIEnum screen, int held)
    {
        if (HomeScreens.IsElsewhere(screen))
        {
            UIOrderManager.Instance.ClearWayToPages();
            EasyFunction.TryCloseView<RuleUI>();
        }

        if (held > 0)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen, held);
        else
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen);
    }
}
