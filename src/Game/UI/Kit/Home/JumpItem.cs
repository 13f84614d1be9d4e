using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A button that leads the player to a place where an item can be got. The place is a row of <see cref="JumpUICheck"/>.</summary>
public sealed class JumpItem : Component
{
    private const float PaddingBesideIcon = 160;

    public Image Img_JI = null!;
    public Text Txt_JI = null!;
    public Button Btn_JI = null!;

    /// <summary>Shows a place. If the row doesn't exist or has no name, nothing changes.</summary>
    /// <param name="item">The item that the player wants to get there.</param>
    /// <param name="state">What the player can get there. If there is nothing more today, or the place has the item only at times, the button says so.</param>
    /// <param name="canGo">If false, only the name of the place is shown, without a button.</param>
    public void SetData(int rowId, int item, SourceState state, bool canGo)
    {
        if (JumpUICheckDictionary.GetParam(rowId) is not { Name.Length: > 0 } row)
            return;
        Img_JI.SetSpriteAuto(row.Sprite);
        var name = LangText.GetText(row.Name);
        Txt_JI.Content = state switch
        {
            SourceState.UsedUpToday => LangText.FormatNameAndValue(name, LangText.GetText("NoMoreFree")),
            SourceState.NotOfferedNow => LangText.FormatNameAndValue(name, LangText.GetText("Jump_sometimes")),
            _ => name,
        };
        Btn_JI.AddClick(() => OpenSourceScreen(row.EnumCount, item));
        if (state == SourceState.Waiting)
            GetComponent<KitButton>()?.Show(ButtonLook.Take);
        // In the middle of the button, these longer words would lie over the icon.
        if (state == SourceState.NotOfferedNow)
            GetComponent<HorizontalLayoutGroup>()?.PaddingLeft = PaddingBesideIcon;
        if (!canGo || state == SourceState.UsedUpToday)
            ShowAsPlainText();
        SceneObject.SetActive(true);
    }

    private void ShowAsPlainText()
    {
        Btn_JI.IsInteractable = false;
        GetComponent<KitButton>()?.Picture?.Enabled = false;
        if (GetComponent<HorizontalLayoutGroup>() is { } row)
        {
            row.ChildAlignment = Alignment.MiddleLeft;
            row.PaddingLeft = PaddingBesideIcon;
        }
    }

    private static void OpenSourceScreen(UIEnum screen, int item)
    {
        if (HomeScreens.RequiresLeavingScreen(screen))
        {
            UIOrderManager.Instance.CloseWindowsAbovePages();
            EasyFunction.TryCloseView<RuleUI>();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen, item);
    }
}
