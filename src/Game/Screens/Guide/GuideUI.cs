namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows a guide: darkens the screen except for one button or other control, which the player has to tap.
/// Opened with the id of the first step.
/// </summary>
public sealed class GuideUI : BaseUI
{
    private const float WindowTimeoutSeconds = 30;
    private const float TargetTimeoutSeconds = 3;
    private const int FramesToSettle = 10;
    private const float DarkenSeconds = 0.16f;
    private const float BattleDarkenSeconds = 0.5f;

    // In a battle, the text stands above a ship that flies low, and below a ship that flies higher, so that it doesn't cover the ship.
    private const float LowFlightY = -65;
    private const int TextYAboveShip = 900;
    private const int TextYBelowShip = 250;

    // The bright border around the target, and the room for the finger between the target and the text.
    private const float TargetMargin = 8;
    private const float TargetTextGap = 130;

    private const int EllipseShape = 1;

    private static readonly Color BattleOverlayColor = new(0, 0, 0, 130f / 255);
    private static readonly Vector2 SkipButtonOffset = new(90, -100);

    private GuideConfig? step;
    private Material maskMaterial = null!;
    private CanvasGroup overlayGroup = null!;
    private SceneObject? target;
    private Rect litArea;
    private float elapsedSeconds;
    private float targetMissingSeconds;
    private bool isWindowMissing;
    private bool hasBeenVisible;
    private int targetVisibleFrames;

    public GuideUI() => UINode = EUINode.UIMessage;

    /// <summary>The value of <see cref="GuideConfig.NeedTopUIName"/> in steps that are shown in a battle.</summary>
    internal static string BattleWindowName { get; } = typeof(BattleWarningUI).FullName!;

    /// <summary>The step that the player can follow now, or null as long as its target isn't ready.</summary>
    public GuideConfig? VisibleStep => targetVisibleFrames > FramesToSettle ? step : null;

    private bool IsBattleStep => step?.NeedTopUIName == BattleWindowName;

    /// <summary>Shows this step in place of the step before it.</summary>
    public void SetGuideInfo(GuideConfig row)
    {
        step = row;
        elapsedSeconds = 0;
        targetMissingSeconds = 0;
        if (IsBattleStep)
            Get<Image>("Panel").Color = BattleOverlayColor;
        ClearHighlight();
        if (row.mousePath.Length > 0)
            return;
        hasBeenVisible = true;
        ShowText(default);
        Get("NextPanel").SetActive(true);
        targetVisibleFrames = FramesToSettle + 1;
    }

    public override void CloseSelf()
    {
        base.CloseSelf();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.Guide, this);
    }

    protected override void InitializeComponent()
    {
        var panel = Get<Image>("Panel");
        maskMaterial = panel.Material!.Copy();
        panel.Material = maskMaterial;
        overlayGroup = Get<CanvasGroup>("PanelRoot");
        Get<Button>("NextPanel").AddClick(NextStep);
        Get<Button>("JumpButton").AddClick(() =>
        {
            GuideControl.I.JumpGuide();
            CloseSelf();
        });
        CallEveryFrame(UpdateGuide);
    }

    protected override void Awake()
    {
        base.Awake();
        GuideControl.I.OnWindowOpened();
        Show(GetArg<int>(0));
    }

    // The guide ends with this window, however that was closed. But if the whole game ends, m_isDispose is already set, and the guide comes again later.
    protected override void CloseBefore()
    {
        step = null;
        if (hasBeenVisible && !m_isDispose)
            GuideControl.I.FinshGuide();
        else
            GuideControl.I.PostponeGuide(hasBeenVisible);
    }

    private void Show(int id)
    {
        if (GuideConfigDictionary.GetParam(id) is { } row)
            SetGuideInfo(row);
        else
            CloseSelf();
    }

    private void NextStep()
    {
        // The tap may have led the player elsewhere, and so have closed this guide.
        if (step is not { } answered)
            return;
        if (answered.nextID > 0)
            Show(answered.nextID);
        else
            CloseSelf();
    }

    private void UpdateGuide()
    {
        try
        {
            overlayGroup.Alpha = Math.Min(1, overlayGroup.Alpha + (Time.UnscaledDelta / (IsBattleStep ? BattleDarkenSeconds : DarkenSeconds)));
            elapsedSeconds += Time.UnscaledDelta;
            if (step is { mousePath.Length: > 0 } row && elapsedSeconds >= row.waitTime)
                UpdateTarget(row);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The guide ends, because its step {step?.id} failed");
            CloseSelf();
        }
    }

    private void UpdateTarget(GuideConfig row)
    {
        var isOpen = IsBattleStep || string.IsNullOrWhiteSpace(row.NeedTopUIName) || UIOrderManager.Instance.isTop(row.NeedTopUIName);
        hasBeenVisible |= isOpen;
        // The step waits for its window. Until then the guide is invisible, and the player can do anything else.
        if (!isOpen)
            overlayGroup.Alpha = 0;
        Get("PanelRoot").SetActive(isOpen);
        if (isOpen && Runtime.Current.Scenes.FindActiveObject(row.mousePath) is { } found)
            HighlightTarget(found, row);
        else
            HandleMissingTarget(isWindow: !isOpen);
    }

    private void HandleMissingTarget(bool isWindow)
    {
        if (targetVisibleFrames > 0)
            ClearHighlight();
        if (isWindowMissing != isWindow)
        {
            isWindowMissing = isWindow;
            targetMissingSeconds = 0;
        }

        targetMissingSeconds += Time.UnscaledDelta;
        if (targetMissingSeconds < (isWindow ? WindowTimeoutSeconds : TargetTimeoutSeconds))
            return;
        Log.Info($"The guide ends, because its step {step!.id} cannot find '{(isWindow ? step.NeedTopUIName : step.mousePath)}'.");
        CloseSelf();
    }

    private void HighlightTarget(SceneObject found, GuideConfig row)
    {
        targetMissingSeconds = 0;
        targetVisibleFrames++;
        if (targetVisibleFrames <= FramesToSettle)
            return;
        var rect = GetCanvasRect(found);
        var hole = GetHoleRect(rect, row);
        var nowLit = FindHighlightedArea(row);
        SetMask(row.Gtype, hole, nowLit);
        var isNew = found != target;
        if (isNew)
            Get<ClickPass>("ClickButton").SetTargetAndClick(found, NextStep);
        // The bright parts may still move, for example a panel that slides up, and the text must follow them.
        if (isNew || nowLit != litArea)
        {
            target = found;
            litArea = nowLit;
            ShowText(hole);
        }

        SetRect(Get("ClickButton"), rect);
        SetRect(Get("Ring"), hole);
        SetRect(Get("TipPart"), hole);
    }

    private void ClearHighlight()
    {
        target = null;
        litArea = default;
        targetVisibleFrames = 0;
        SetMask(EllipseShape, default, default);
        foreach (var part in (string[])["TipPart", "Ring", "JumpButton", "DesPart", "NextPanel"])
            Get(part).SetActive(false);
        Get<ClickPass>("ClickButton").ReSetWait(true);
    }

    private void SetMask(int kind, Rect hole, Rect light)
    {
        maskMaterial.ShaderValues.SetFloat("_GType", kind);
        maskMaterial.ShaderValues.SetFloat("_SilderX", hole.Width);
        maskMaterial.ShaderValues.SetFloat("_SilderY", hole.Height);
        maskMaterial.ShaderValues.SetVector("_Center", new Vector4(hole.Center, 0, 0));
        maskMaterial.ShaderValues.SetVector("_Lit", new Vector4(light.Center, light.Width, light.Height));
    }

    private void ShowText(Rect hole)
    {
        var textY = FindTextY(hole);
        var words = Get("DesPart");
        words.SetActive(step!.deskey.Length + step.tipkey.Length > 0);
        words.RectTransform.AnchoredPosition = new Vector2(0, textY);
        SetText("DesText", step.deskey);
        SetText("TipText", step.tipkey);
        Get("JumpButton").SetActive(step.isCanSkip);
        Get("JumpButton").RectTransform.AnchoredPosition = SkipButtonOffset + new Vector2(0, textY);
        // The finger comes from the side where the text is, unless it would cover the bright part that the text is about.
        var isLitAbove = litArea.Width > 0
            && litArea.Y < hole.MaxY + TargetTextGap
            && litArea.MaxY > hole.MaxY
            && hole.Y - TargetTextGap >= rectTransform.Rect.Y;
        Get("TipPart").Transform.LocalScale = new Vector3(1, textY < hole.Center.Y || isLitAbove ? -1 : 1, 1);
    }

    private void SetText(string outlet, string key)
    {
        Get(outlet).SetActive(key.Length > 0);
        if (key.Length > 0)
            Get<Text>(outlet).Content = LangText.GetText(key);
    }

    private float FindTextY(Rect hole)
    {
        var words = Get("DesPart").RectTransform.Rect;
        var screen = rectTransform.Rect;
        // The target, with room for the finger above and below it.
        var pointed = new Rect(hole.X, hole.Y - TargetTextGap, hole.Width, hole.Height + (2 * TargetTextGap));
        float[] heights = [GetDefaultTextY(), pointed.MaxY - words.Y, litArea.MaxY - words.Y, pointed.Y - words.MaxY, litArea.Y - words.MaxY];
        var heightsOnScreen = heights.Select(height => Math.Clamp(height, screen.Y - words.Y, screen.MaxY - words.MaxY));
        // It is worse if the text covers the target than if it covers the other bright parts.
        return heightsOnScreen.MinBy(height => (Covers(height, pointed) ? 2 : 0) + (Covers(height, litArea) ? 1 : 0));

        bool Covers(float height, Rect place) => place.Width > 0 && place.MaxY - 1 > height + words.Y && place.Y + 1 < height + words.MaxY;
    }

    private int GetDefaultTextY()
    {
        if (!IsBattleStep)
            return step!.DesPartHeight;
        return StageDataManager.GetPlayerPos().Y < LowFlightY ? TextYAboveShip : TextYBelowShip;
    }

    /// <summary>Returns the area around all parts that the text is about, as far as they are on the screen.</summary>
    private Rect FindHighlightedArea(GuideConfig row)
    {
        Rect? all = null;
        foreach (var path in row.Lit)
        {
            if (Runtime.Current.Scenes.FindActiveObject(path) is not { ActiveInHierarchy: true } part)
                continue;
            var rect = GetCanvasRect(part);
            all = all is { } known ? Rect.Between(Vector2.Min(known.Min, rect.Min), Vector2.Max(known.Max, rect.Max)) : rect;
        }

        return all ?? default;
    }

    private static Rect GetHoleRect(Rect place, GuideConfig row)
    {
        var size = row.MouseSize is [> 0 and var width, ..]
            ? new Vector2(width, row.MouseSize.ElementAtOrDefault(1))
            : place.Size + new Vector2(2 * TargetMargin);
        var center = place.Center + (row.MouseOffset is [var x, var y, ..] ? new Vector2(x, y) : Vector2.Zero);
        return Rect.Between(center - (size / 2), center + (size / 2));
    }

    // Different cameras draw the targets, so their positions are converted by way of the screen.
    private Rect GetCanvasRect(SceneObject found)
    {
        var camera = found.GetComponentInParent<Canvas>()?.Root.Camera;
        var area = found.RectTransform.Rect;
        var (one, other) = (ToCanvasPoint(area.Min), ToCanvasPoint(area.Max));
        return Rect.Between(Vector2.Min(one, other), Vector2.Max(one, other));

        Vector2 ToCanvasPoint(Vector2 corner)
        {
            var world = Vector3.Transform(new Vector3(corner, 0), found.Transform.WorldMatrix);
            var seen = camera?.WorldToScreen(world) ?? world;
            return TransformTools.ScreenToCanvas(UIModule.Canvas!, new Vector2(seen.X, seen.Y));
        }
    }

    private static void SetRect(SceneObject part, Rect place)
    {
        part.SetActive(true);
        part.RectTransform.SizeDelta = place.Size;
        part.RectTransform.AnchoredPosition = place.Center;
    }
}
