using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A button that leads the player to a place where an item can be got. The place is a row of <see cref="JumpUICheck"/>.</summary>
public sealed class JumpItem : Component
{
    private const float PaddingBesideIcon = 160;

    public Image Img_JI = null!;
    public Text Txt_JI = null!;
    public Button Btn_JI = null!;

    private KitButton button = null!;
    private HorizontalLayoutGroup layout = null!;
    private float usualPadding;
    private UIEnum screen;
    private int itemId;

    /// <summary>Shows a place. If the row doesn't exist or has no name, nothing changes.</summary>
    /// <param name="item">The item that the player wants to get there.</param>
    /// <param name="state">What the player can get there. If there is nothing more today, or the place has the item only at times, the button says so.</param>
    /// <param name="canGo">If false, only the name of the place is shown, without a button.</param>
    public void SetData(int rowId, int item, SourceState state, bool canGo)
    {
        if (JumpUICheckDictionary.GetParam(rowId) is not { Name.Length: > 0 } row)
            return;
        screen = row.EnumCount;
        itemId = item;
        Img_JI.SetSpriteAuto(row.Sprite);
        var name = LangText.GetText(row.Name);
        Txt_JI.Content = state switch
        {
            SourceState.UsedUpToday => LangText.FormatNameAndValue(name, LangText.GetText("NoMoreFree")),
            SourceState.NotOfferedNow => LangText.FormatNameAndValue(name, LangText.GetText("Jump_sometimes")),
            _ => name,
        };
        var isButton = canGo && state != SourceState.UsedUpToday;
        Btn_JI.IsInteractable = isButton;
        button.Picture?.Enabled = isButton;
        button.UnlockAndSetLook(isButton && state == SourceState.Claimable ? ButtonLook.Take : ButtonLook.Plain);
        layout.ChildAlignment = isButton ? Alignment.MiddleCenter : Alignment.MiddleLeft;
        // In the middle of the button, the longer words of a place that has the item only at times would lie over the icon.
        layout.PaddingLeft = isButton && state != SourceState.NotOfferedNow ? usualPadding : PaddingBesideIcon;
        SceneObject.SetActive(true);
    }

    protected override void OnCreated()
    {
        button = GetComponent<KitButton>()!;
        layout = GetComponent<HorizontalLayoutGroup>()!;
        usualPadding = layout.PaddingLeft;
        Btn_JI.AddClick(OpenSourceScreen);
    }

    private void OpenSourceScreen()
    {
        if (HomeScreens.RequiresLeavingCurrentScreen(screen))
        {
            UIOrderManager.Instance.CloseWindowsAbovePages();
            EasyFunction.TryCloseView<RuleUI>();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen, itemId);
    }
}
