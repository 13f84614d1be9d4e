namespace CommonGameModule.Debugger;

/// <summary>A window of the console that shows facts. It reads them only a few times a second, so that not every frame creates new texts.</summary>
public abstract class InformationWindow(params InformationSection[] sections) : ScrollableDebuggerWindowBase
{
    private const float RefreshIntervalSeconds = 0.25f;

    private float nextRefreshTime = float.NegativeInfinity;

    public IReadOnlyList<InformationSection> Sections => sections;

    /// <summary>Whether to read the values anew in this frame, so that short events are not missed.</summary>
    protected virtual bool ShouldRefreshNow => false;

    public override void OnEnter() => RequestRefresh();

    protected void RequestRefresh() => nextRefreshTime = float.NegativeInfinity;

    protected sealed override void DrawWindowContent()
    {
        if (ShouldRefreshNow || Time.RealSeconds >= nextRefreshTime)
            RefreshValues();
        foreach (var section in sections)
        {
            Gui.Label(section.Heading);
            using (Gui.BeginColumn(Gui.Skin.Box))
                DrawContent(section);
        }
    }

    protected virtual void DrawContent(InformationSection section)
    {
        for (var i = 0; i < section.RowCount; i++)
            if (section[i] is (var title, { } value))
                DrawItem(title, value);
    }

    private void RefreshValues()
    {
        nextRefreshTime = Time.RealSeconds + RefreshIntervalSeconds;
        Runtime.Current.Device.Refresh();
        foreach (var section in sections)
            section.RefreshValues();
    }
}
