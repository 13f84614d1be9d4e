namespace CommonGameModule.Debugger;

/// <summary>A window of the console that tells facts; it looks them up a few times a second, since a text made anew in every frame is garbage.</summary>
public abstract class InformationWindow(params InformationSection[] sections) : ScrollableDebuggerWindowBase
{
    private const float SecondsBetweenLooks = 0.25f;

    private float nextLook = float.NegativeInfinity;

    public IReadOnlyList<InformationSection> Sections => sections;

    /// <summary>What passes within a frame would mostly be missed; where this is true, the window looks at once.</summary>
    protected virtual bool HasNews => false;

    public override void OnEnter() => LookSoon();

    protected void LookSoon() => nextLook = float.NegativeInfinity;

    protected sealed override void DrawWindowContent()
    {
        if (HasNews || Time.RealNow >= nextLook)
            Look();
        foreach (var section in sections)
        {
            Gui.Label(section.Heading);
            using (Gui.Column(Gui.Skin.Box))
                DrawContent(section);
        }
    }

    protected virtual void DrawContent(InformationSection section)
    {
        for (var i = 0; i < section.Count; i++)
            if (section[i] is (var title, { } value))
                DrawItem(title, value);
    }

    private void Look()
    {
        nextLook = Time.RealNow + SecondsBetweenLooks;
        Runtime.Current.Device.LookAgain();
        foreach (var section in sections)
            section.Look();
    }
}
