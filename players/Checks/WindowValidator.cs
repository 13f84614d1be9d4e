using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using VexaSDK;

namespace Pavik.Players;

/// <summary>Finds faults of a window that can be seen once it is shown, such as small texts or covered buttons.</summary>
public static class WindowValidator
{
    private const float Tolerance = 1;

    // On a desktop the game is often shown at half its size, so texts and buttons must not be smaller than this.
    private const float MinFontSize = 30;
    private const float MinButtonSize = 88;

    // Parts of two warnings in the log that count as faults: an animation clip finds nothing to move, and a button has no room for its whole price.
    private static readonly string[] SeriousWarningTexts = ["ignores one of its tracks", "the rest is not shown"];

    // Players never see this window, so its small texts are no fault.
    private static readonly Type[] SmallTextExemptions = [typeof(GameCollectionTestUI)];

    /// <summary>Returns whether a line of the log tells of a fault, although it is only a warning.</summary>
    public static bool IsSeriousWarning(string logged) => SeriousWarningTexts.Any(logged.Contains);

    /// <summary>Finds the faults that don't depend on the language, such as buttons that can't be pressed.</summary>
    public static IEnumerable<string> FindInteractionErrors(BaseUI window)
        =>
        [
            .. FindPagesCoveredByHomeBars(window),
            .. FindMissingDiamondCounters(window),
            .. FindPagesClosedByEnergyWindow(window),
            .. FindUnreachableButtons(window.gameObject),
            .. FindButtonsWithoutEffect(window.gameObject),
            .. AllowsSmallText(window) ? [] : FindSmallTargets(window.gameObject),
            .. FindSilentButtons(window.gameObject),
            .. FindTunesOverMusic(window.gameObject),
        ];

    /// <summary>Finds the faults of the window's texts in the language that is shown now.</summary>
    public static IEnumerable<string> FindTextErrors(BaseUI window) =>
        [
            .. FindOverflowingTexts(window.gameObject),
            .. FindBrokenWords(window.gameObject),
            .. FindOverlappingTexts(window.gameObject),
            .. FindSqueezedButtonTexts(window.gameObject),
            .. AllowsSmallText(window) ? [] : FindSmallTexts(window.gameObject),
        ];

    /// <summary>Finds texts that are larger than their boxes.</summary>
    public static IEnumerable<string> FindOverflowingTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(OverflowsBox).Select(static text => $"no room for '{text.Content}' in '{text.Name}'");

    private static IEnumerable<string> FindBrokenWords(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(static text => text.Layout.CutsWord)
            .Select(static text => $"a word is broken in two in '{text.Content}' in '{text.Name}'");

    private static IEnumerable<string> FindOverlappingTexts(SceneObject shown)
        => TextOverlaps.Find(shown)
            .Select(static pair => $"'{pair.Upper.Content}' in '{pair.Upper.Name}' lies over '{pair.Lower.Content}' in '{pair.Lower.Name}'");

    // Buttons whose mark squeezes their text into two lines. Only a locked button may have two lines, to say why it is locked.
    private static IEnumerable<string> FindSqueezedButtonTexts(SceneObject shown)
        => shown.GetComponentsInChildren<KitButton>()
            .Where(static button => button is { Look: not ButtonLook.Locked, Mark.IsRunning: true, Label.IsRunning: true }
                && button.Label.Layout.Lines.Length > 1)
            .Select(static button => $"the mark of '{button.Name}' leaves '{button.Label!.Content}' no room for one line");

    // Texts that many players could not read, whether their font is small or a parent's scale shrinks them.
    private static IEnumerable<string> FindSmallTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(static text => text.Content.Length > 0 && GetDisplayedFontSize(text) < MinFontSize - 0.01f)
            .Select(static text => $"'{text.Content}' in '{text.Name}' is no larger than {GetDisplayedFontSize(text):0.#}");

    // Pages that the bars and buttons of the home screen would cover. A picture of the window alone doesn't show this fault.
    private static IEnumerable<string> FindPagesCoveredByHomeBars(BaseUI window)
    {
        if (window is UIOrderBase || window.gameObject.GetComponent<KitPageMarker>() is null)
            return [];
        return [$"a page that lies below home's bars, as {window.GetType().Name} is no {nameof(UIOrderBase)}"];
    }

    // Where players pay with diamonds, they must see how many they have: on home's bar, or on a counter of the page.
    private static IEnumerable<string> FindMissingDiamondCounters(BaseUI window)
    {
        if (window.gameObject.GetComponent<KitPageMarker>() is null || GetHomeBarState(window) is UIShowState.ShowAll or UIShowState.Show2)
            return [];
        var takesDiamonds = window.gameObject.GetComponentsInChildren<PriceTag>().Exists(static price => ShowsDiamond(price.Icon));
        var countsDiamonds = window.gameObject.GetComponentsInChildren<KitCounter>().Exists(static counter => ShowsDiamond(counter.Icon));
        return takesDiamonds && !countsDiamonds ? ["a page that takes diamonds doesn't show how many there are"] : [];
    }

    // Pages that would close when the player presses the plus beside the energy. The player must be back on the page after getting energy.
    private static IEnumerable<string> FindPagesClosedByEnergyWindow(BaseUI window)
    {
        if (GetHomeBarState(window) is not (UIShowState.ShowAll or UIShowState.Show3))
            return [];
        return ((IUIOrder)window).GetUIWeight() >= new EnergyObtainUI().Weight ? ["the plus beside energy closes it"] : [];
    }

    // Usable buttons that no finger can reach. Buttons that a list can scroll into view don't count, and nothing is checked while the window opens.
    private static IEnumerable<string> FindUnreachableButtons(SceneObject shown)
    {
        if (shown.GetComponentInChildren<KitSkipOverlay>() is not null)
            return [];
        return shown.GetComponentsInChildren<Button>()
            .Where(static button => button.IsUsable
                && TapHitTest.FindTapPosition(button.SceneObject) is null
                && !TapHitTest.IsScrolledOutOfView(button.Transform))
            .Select(static button => $"no finger reaches the button '{button.Name}'");
    }

    // Buttons that look usable, though a press on their middle does nothing.
    private static IEnumerable<string> FindButtonsWithoutEffect(SceneObject shown)
        => shown.GetComponentsInChildren<KitButton>()
            .Where(static button => LooksUsable(button) && !HasClickHandler(button.SceneObject) && !TapHitTest.IsScrolledOutOfView(button.Transform))
            .Select(static button => $"a press on the button '{button.Name}' does nothing");

    // Everything that can be pressed but is too small for a finger. The size includes all graphics that belong to the control.
    private static IEnumerable<string> FindSmallTargets(SceneObject shown)
        => shown.GetComponentsInChildren<Graphic>().Where(static graphic => graphic.IsPointerTarget)
            .GroupBy(static graphic => EventKinds.Click.FindHandler(graphic.SceneObject))
            .Where(static target => target.Key is not null && target.Max(GetShortSide) < MinButtonSize - 0.01f)
            .Select(static target => $"only {target.Max(GetShortSide):0.#} wide or high to press: '{target.Key!.Name}'");

    // Controls that make no sound when pressed. A control that fills the window only closes it, and closing has a sound of its own.
    private static IEnumerable<string> FindSilentButtons(SceneObject shown)
        => shown.GetComponentsInChildren<Selectable>()
            .Where(control => control is Button or Toggle && control.IsUsable && control.GetComponent<ButtonPressEffect>() is null
                && !FillsWindow(shown.RectTransform, control.SceneObject.RectTransform))
            .Select(static control => $"a press makes no sound: '{control.Name}'");

    private static IEnumerable<string> FindTunesOverMusic(SceneObject shown)
        => shown.GetComponentsInChildren<KitWindowAnimation>()
            .Where(static motion => motion is { Sound: AudioDefine.ui_victory_2028 or AudioDefine.ui_lose_2025, PausesMusic: false })
            .Select(static motion => $"'{motion.Name}' plays a tune over the music");

    private static bool AllowsSmallText(BaseUI window) => SmallTextExemptions.Contains(window.GetType());

    private static bool LooksUsable(KitButton button)
        => button is { IsRunning: true, Look: not ButtonLook.Locked } && button.GetComponent<Selectable>() is not { IsRunning: true, IsUsable: false };

    private static bool HasClickHandler(SceneObject button)
    {
        if (TapHitTest.FindClickedObject(button) is not { } clicked)
            return false;
        foreach (var component in clicked.Components)
            if (HandlesClicks(component))
                return true;
        return false;
    }

    private static bool HandlesClicks(Component component) => component.IsRunning && component switch
    {
        // These components only play a sound.
        ButtonPressEffect or AutoBindSound => false,
        EventListener listener => listener.onClick is not null,
        UIVideoBtn video => video.IsUsable,
        Button button => button.IsUsable && (button.Clicked.HasListeners
            || button.Clicked.Targets?.Any(static target => target.Component is not (ButtonPressEffect or AutoBindSound)) == true),
        _ => component is IPointerClickListener,
    };

    private static UIShowState? GetHomeBarState(BaseUI window) => (window as IUIOrder)?.GetSpecialUIState()?.states[0];

    private static bool ShowsDiamond(Image? icon) => icon?.Sprite?.Name == STRItemDictionary.GetParam(Currency.Diamonds)?.Sprite;

    private static bool FillsWindow(RectTransform window, RectTransform part) => part.Rect.Width >= window.Rect.Width && part.Rect.Height >= window.Rect.Height;

    private static float GetDisplayedFontSize(Text text) => text.Layout.FontSize * text.Transform.WorldScale.Y;

    private static float GetShortSide(Graphic graphic)
    {
        var size = graphic.RectTransform.Rect.Size;
        var scale = graphic.Transform.WorldScale;
        return Math.Min(size.X * MathF.Abs(scale.X), size.Y * MathF.Abs(scale.Y));
    }

    private static bool OverflowsBox(Text text)
    {
        var box = text.RectTransform.Rect;
        var lines = text.Layout.Lines;
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        return text.Content.Length > 0
            && (widest > box.Width + Tolerance || lines[0].Top > box.MaxY + Tolerance || lines[^1].Top - lines[^1].Height < box.Y - Tolerance);
    }
}
