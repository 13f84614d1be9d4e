namespace Proj_pavik;

/// <summary>
/// A group of entries at the side of the home screen. Its button opens a panel with the entries. If only one entry is shown, the button leads there directly,
/// and without any entry it is hidden.
/// </summary>
public sealed class CommenEnterItem : Component
{
    private const float ScaleSeconds = 0.1f;
    private const int ColumnCount = 3;
    private const float CellSize = 210;
    private const float PanelMargin = 20;

    // Room for the remaining time below an offer.
    private const float FooterHeight = 24;

    public UIEnterPanal Kind;
    public Button btn_activeEnter = null!;
    public SceneObject img_panal = null!;
    public Transform Entries = null!;

    private Tween? panelTween;
    private bool isOpen;
    private TapCooldown tapCooldown;
    private HomeEntry? singleEntry;
    private (Sprite? Icon, string Key) defaultAppearance;

    /// <summary>Whether the button opens the panel, and doesn't lead directly to a single entry.</summary>
    public bool OpensPanel => singleEntry is null;

    /// <summary>Adapts the button and the panel to the entries. To be called whenever an entry may have appeared or disappeared.</summary>
    public void RefreshCount()
    {
        var count = 0;
        SceneObject? last = null;
        for (var i = 0; i < Entries.ChildCount; i++)
        {
            if (Entries.GetChild(i).SceneObject is not { ActiveSelf: true } entry)
                continue;
            count++;
            last = entry;
        }

        SceneObject.SetActive(count > 0);
        SetSingleEntry(count == 1 ? last!.GetComponent<HomeEntry>() : null);
        var panel = img_panal.RectTransform;
        panel.Width = (Math.Min(count, ColumnCount) * CellSize) + PanelMargin;
        panel.Height = ((count + ColumnCount - 1) / ColumnCount * CellSize) + PanelMargin + FooterHeight;
        if (count == 0)
            Close();
    }

    protected override void OnCreated()
    {
        btn_activeEnter.AddClick(() =>
        {
            if (!tapCooldown.TryBegin())
                return;
            if (singleEntry is not null)
                singleEntry.Open();
            else if (isOpen)
                Close();
            else
                Open();
        });
        MsgDispatcher.AddEventListener(MyGlobalEventType.HideHomeUIPanal, HideSelf);
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.HideHomeUIPanal, HideSelf);

    private static (Image? Icon, LocalisedText? Words) GetIconAndText(Button button)
        => (button.TargetGraphic as Image, button.GetComponentInChildren<LocalisedText>(includeInactive: true));

    private void SetSingleEntry(HomeEntry? entry)
    {
        if (entry == singleEntry)
            return;
        var face = GetIconAndText(btn_activeEnter);
        if (singleEntry is null)
            defaultAppearance = (face.Icon?.Sprite, face.Words?.Key ?? "");
        singleEntry = entry;
        // The button takes over the picture and the text of its only entry, or keeps its own if the entry has no fixed text, as is the case with the race.
        var shown = defaultAppearance;
        if (entry?.GetComponent<Button>() is { } button && GetIconAndText(button) is (var icon, { } words))
            shown = (icon?.Sprite, words.Key);
        face.Icon?.Sprite = shown.Icon;
        face.Words?.Key = shown.Key;
        Close();
    }

    private void Open()
    {
        RefreshCount();
        isOpen = true;
        img_panal.SetActive(true);
        ScalePanel(1);
        MsgDispatcher.SendMessage(MyGlobalEventType.HideHomeUIPanal, Kind);
    }

    private void Close()
    {
        if (!isOpen)
            return;
        isOpen = false;
        ScalePanel(0)?.OnFinished(() => img_panal.SetActive(false));
    }

    private void HideSelf(object?[]? args)
    {
        if (args is not [UIEnterPanal kind, ..] || kind != Kind)
            Close();
    }

    // Stops the running animation. Otherwise, if the player opens the panel while it is closing, the end of that animation would hide it.
    private Tween? ScalePanel(float end)
    {
        panelTween?.Kill();
        panelTween = Tween
            .To(
                img_panal.Transform,
                end,
                ScaleSeconds,
                static panel => panel.LocalScale.X,
                static (panel, scale) => panel.LocalScale = new Vector3(scale, 1, 1))
            .EndWhenDestroyed(this);
        return panelTween;
    }
}
