using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using VexaSDK;

namespace Pavik.Players;

/// <summary>Finds what is wrong with a template once it is shown.</summary>
public static class TemplateCheck
{
    private const float Tolerance = 1;

    // On a desktop the game is often shown at half its size.
    private const float SmallestType = 30;
    private const float SmallestTarget = 88;

    // A clip has nothing to move, or a button costs more than it says.
    private static readonly string[] FaultsLogged = ["that track is left out", "the rest is not shown"];

    // No player sees it.
    private static readonly Type[] SmallPrint = [typeof(GameCollectionTestUI)];

    /// <summary>Whether a line of the log that is no error tells of a fault all the same.</summary>
    public static bool TellsOfFault(string logged) => FaultsLogged.Any(logged.Contains);

    /// <summary>What a finger finds wrong, in any language.</summary>
    public static IEnumerable<string> FaultsToTouch(BaseUI window)
        =>
        [
            .. PagesBelowHome(window), .. UncountedDiamonds(window), .. PagesThatEnergyCloses(window), .. BuriedButtons(window.gameObject), .. IdleButtons(window.gameObject),
            .. IsSmallPrint(window) ? [] : SmallTargets(window.gameObject), .. MuteButtons(window.gameObject),
            .. TunesOverMusic(window.gameObject),
        ];

    /// <summary>What is wrong with its texts in the language that is shown.</summary>
    public static IEnumerable<string> FaultsToRead(BaseUI window) =>
        [
            .. CutTexts(window.gameObject), .. BrokenWords(window.gameObject), .. BuriedTexts(window.gameObject), .. SqueezedWords(window.gameObject),
            .. IsSmallPrint(window) ? [] : SmallTexts(window.gameObject),
        ];

    /// <summary>Texts that run over their boxes.</summary>
    public static IEnumerable<string> CutTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(RunsOver).Select(static text => $"no room for '{text.Content}' in '{text.Name}'");

    private static IEnumerable<string> BrokenWords(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(static text => text.Layout.CutsWord).Select(static text => $"a word is broken in two in '{text.Content}' in '{text.Name}'");

    private static IEnumerable<string> BuriedTexts(SceneObject shown)
        => TextOverlaps.Find(shown).Select(static pair => $"'{pair.Upper.Content}' in '{pair.Upper.Name}' lies over '{pair.Lower.Content}' in '{pair.Lower.Name}'");

    // Only a lock may have a reason that takes two lines.
    private static IEnumerable<string> SqueezedWords(SceneObject shown)
        => shown.GetComponentsInChildren<KitButton>()
            .Where(static button => button is { Look: not ButtonLook.Locked, Mark.IsRunning: true, Label.IsRunning: true } && button.Label.Layout.Lines.Length > 1)
            .Select(static button => $"the mark of '{button.Name}' leaves '{button.Label!.Content}' no room for one line");

    // Texts that many players could not read, whoever has shrunk them.
    private static IEnumerable<string> SmallTexts(SceneObject shown)
        => shown.GetComponentsInChildren<Text>().Where(static text => text.Content.Length > 0 && ShownSize(text) < SmallestType - 0.01f)
            .Select(static text => $"'{text.Content}' in '{text.Name}' is no larger than {ShownSize(text):0.#}");

    // At home its bars and buttons would lie over them, which no picture of a window alone shows.
    private static IEnumerable<string> PagesBelowHome(BaseUI window)
        => window is not UIOrderBase && window.gameObject.GetComponent<KitPage>() is not null ? [$"a page that lies below home's bars, as {window.GetType().Name} is no {nameof(UIOrderBase)}"] : [];

    // Whoever pays with them sees how many he has: on home's bar, or on a counter of the page.
    private static IEnumerable<string> UncountedDiamonds(BaseUI window)
        => window.gameObject.GetComponent<KitPage>() is not null && BarAbove(window) is not (UIShowState.ShowAll or UIShowState.Show2)
            && window.gameObject.GetComponentsInChildren<PriceTag>().Exists(static price => ShowsDiamond(price.Icon))
            && !window.gameObject.GetComponentsInChildren<KitCounter>().Exists(static counter => ShowsDiamond(counter.Icon)) ? ["a page that takes diamonds doesn't show how many there are"] : [];

    // Its plus on home's bar is pressed in between, and then the player goes on here.
    private static IEnumerable<string> PagesThatEnergyCloses(BaseUI window)
        => BarAbove(window) is UIShowState.ShowAll or UIShowState.Show3 && ((IUIOrder)window).GetUIWeight() >= new EnergyObtainUI().Weight ? ["the plus beside energy closes it"] : [];

    // Those that could be used, but are covered or off the screen. In a list they may wait where it can be pulled to, and all wait until nothing unfolds any more.
    private static IEnumerable<string> BuriedButtons(SceneObject shown)
        => shown.GetComponentInChildren<KitHurry>() is not null ? [] : shown.GetComponentsInChildren<Button>().Where(static button => button.IsUsable && Finger.FindPlace(button.SceneObject) is null && !Finger.CanPullIntoView(button.Transform))
            .Select(static button => $"no finger reaches the button '{button.Name}'");

    // They look as if they could be used, but whoever presses the middle of one finds nobody who listens there.
    private static IEnumerable<string> IdleButtons(SceneObject shown)
        => shown.GetComponentsInChildren<KitButton>().Where(static button => LooksUsable(button) && !IsAnswered(button.SceneObject) && !Finger.CanPullIntoView(button.Transform))
            .Select(static button => $"a press on the button '{button.Name}' does nothing");

    // What a finger misses: anything to press, with all that belongs to it.
    private static IEnumerable<string> SmallTargets(SceneObject shown)
        => shown.GetComponentsInChildren<Graphic>().Where(static graphic => graphic.IsPointerTarget).GroupBy(static graphic => EventKinds.Click.FindHandler(graphic.SceneObject))
            .Where(static target => target.Key is not null && target.Max(ShortSide) < SmallestTarget - 0.01f)
            .Select(static target => $"only {target.Max(ShortSide):0.#} wide or high to press: '{target.Key!.Name}'");

    // What is pressed and not heard. A press beside a window closes it, which has a sound of its own.
    private static IEnumerable<string> MuteButtons(SceneObject shown)
        => shown.GetComponentsInChildren<Selectable>()
            .Where(control => control is Button or Toggle && control.IsUsable && control.GetComponent<ButtonSink>() is null && !Fills(shown.RectTransform, control.SceneObject.RectTransform))
            .Select(static control => $"a press makes no sound: '{control.Name}'");

    private static IEnumerable<string> TunesOverMusic(SceneObject shown)
        => shown.GetComponentsInChildren<KitMotion>().Where(static motion => motion is { Sound: AudioDefine.ui_victory_2028 or AudioDefine.ui_lose_2025, RestsMusic: false })
            .Select(static motion => $"'{motion.Name}' plays a tune over the music");

    private static bool IsSmallPrint(BaseUI window) => SmallPrint.Contains(window.GetType());

    private static bool LooksUsable(KitButton button)
        => button is { IsRunning: true, Look: not ButtonLook.Locked } && button.GetComponent<Selectable>() is not { IsRunning: true, IsUsable: false };

    private static bool IsAnswered(SceneObject button)
    {
        if (Finger.FindClicked(button) is not { } clicked)
            return false;
        foreach (var component in clicked.Components)
            if (Listens(component))
                return true;
        return false;
    }

    private static bool Listens(Component component) => component.IsRunning && component switch
    {
        // These only sound.
        ButtonSink or AutoBindSound => false,
        EventListener listener => listener.onClick is not null,
        UIVideoBtn video => video.IsUsable,
        Button button => button.IsUsable && (button.Clicked.HasListeners || button.Clicked.Targets?.Any(static target => target.Component is not (ButtonSink or AutoBindSound)) == true),
        _ => component is IPointerClick,
    };

    private static UIShowState? BarAbove(BaseUI window) => (window as IUIOrder)?.GetSpecialUIState()?.states[0];

    private static bool ShowsDiamond(Image? icon) => icon?.Sprite?.Name == STRItemDictionary.GetParam(Currency.Diamonds)?.Sprite;

    private static bool Fills(RectTransform window, RectTransform part) => part.Rect.Width >= window.Rect.Width && part.Rect.Height >= window.Rect.Height;

    private static float ShownSize(Text text) => text.Layout.FontSize * text.Transform.WorldScale.Y;

    private static float ShortSide(Graphic graphic)
    {
        var (size, scale) = (graphic.RectTransform.Rect.Size, graphic.Transform.WorldScale);
        return Math.Min(size.X * MathF.Abs(scale.X), size.Y * MathF.Abs(scale.Y));
    }

    private static bool RunsOver(Text text)
    {
        var box = text.RectTransform.Rect;
        var lines = text.Layout.Lines;
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        return text.Content.Length > 0
            && (widest > box.Width + Tolerance || lines[0].Top > box.Top + Tolerance || lines[^1].Top - lines[^1].Height < box.Y - Tolerance);
    }
}
