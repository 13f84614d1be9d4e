namespace Proj_pavik;

/// <summary>A group at the sides of home: its button opens a panel with entries, and is there as soon as one of them is. As long as there is no other, it stands for that one.</summary>
public sealed class CommenEnterItem : Component
{
    private const float Seconds = 0.1f;
    private const int Columns = 3;
    private const float CellSize = 210;
    private const float Margin = 20;

    // For the time that hangs below an offer.
    private const float Foot = 24;

    public UIEnterPanal Kind;
    public Button btn_activeEnter = null!;
    public SceneObject img_panal = null!;
    public Transform Entries = null!;

    private Tween? motion;
    private bool isOpen;
    private TapPause pause;
    private HomeEntry? only;
    private (Sprite? Icon, string Key) own;

    /// <summary>Whether there is anything to choose.</summary>
    public bool HasMenu => only is null;

    /// <summary>To be called whenever an entry may have come or gone.</summary>
    public void RefreshCount()
    {
        var (count, last) = (0, (SceneObject?)null);
        for (var i = 0; i < Entries.ChildCount; i++)
            if (Entries.GetChild(i).SceneObject is { ActiveSelf: true } entry)
                (count, last) = (count + 1, entry);
        SceneObject.SetActive(count > 0);
        StandFor(count == 1 ? last!.GetComponent<HomeEntry>() : null);
        var panel = img_panal.RectTransform;
        panel.Width = (Math.Min(count, Columns) * CellSize) + Margin;
        panel.Height = ((count + Columns - 1) / Columns * CellSize) + Margin + Foot;
        if (count == 0)
            Close();
    }

    protected override void OnCreated()
    {
        btn_activeEnter.AddClick(() =>
        {
            if (!pause.TryBegin())
                return;
            if (only is not null)
                only.Open();
            else if (isOpen)
                Close();
            else
                Open();
        });
        MsgDispatcher.AddEventListener(MyGlobalEventType.HideHomeUIPanal, HideSelf);
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.HideHomeUIPanal, HideSelf);

    private static (Image? Icon, KeyedText? Words) FaceOf(Button button) => (button.TargetGraphic as Image, button.GetComponentInChildren<KeyedText>(includeInactive: true));

    private void StandFor(HomeEntry? entry)
    {
        if (entry == only)
            return;
        var face = FaceOf(btn_activeEnter);
        if (only is null)
            own = (face.Icon?.Sprite, face.Words?.Key ?? "");
        only = entry;
        // An entry whose face changes, such as the race's, leaves the group its own.
        var shown = entry?.GetComponent<Button>() is { } button && FaceOf(button) is (var icon, { } words) ? (icon?.Sprite, words.Key) : own;
        face.Icon?.Sprite = shown.Item1;
        face.Words?.Key = shown.Item2;
        Close();
    }

    private void Open()
    {
        RefreshCount();
        isOpen = true;
        img_panal.SetActive(true);
        Scale(1);
        MsgDispatcher.SendMessage(MyGlobalEventType.HideHomeUIPanal, Kind);
    }

    private void Close()
    {
        if (!isOpen)
            return;
        isOpen = false;
        Scale(0)?.OnFinished(() => img_panal.SetActive(false));
    }

    private void HideSelf(object?[]? args)
    {
        if (args is not [UIEnterPanal kind, ..] || kind != Kind)
            Close();
    }

    // A panel that opens again while it closes must not be hidden by the end of that.
    private Tween? Scale(float end)
    {
        motion?.Kill();
        return motion = Tween.To(img_panal.Transform, end, Seconds, static panel => panel.LocalScale.X, static (panel, scale) => panel.LocalScale = new Vector3(scale, 1, 1)).EndWith(this);
    }
}
