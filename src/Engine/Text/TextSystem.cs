namespace Pavik.Engine;

/// <summary>What all texts share: the fonts, the language whose forms they take, and the atlas of drawn glyphs.</summary>
internal sealed class TextSystem
{
    // The first pass may remove glyphs of one text to make room for those of another. The second pass then finds new places for them.
    private const int Passes = 2;

    private readonly Dictionary<Font, GlyphFinder> finders = [];
    private readonly List<IGlyphUser> users = [];
    private FontFaces? faces;
    private GlyphAtlas? atlas;

    public GlyphAtlas Atlas => atlas ??= new GlyphAtlas(users);

    public Font DefaultFont { get; set; } = UsualFonts.Make();

    public string Language
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            finders.Clear();
            DrawAnew();
        }
    } = "en";

    public TextColors? Colors
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            DrawAnew();
        }
    }

    public GlyphFinder GetGlyphs(Font? font)
    {
        font ??= DefaultFont;
        if (!finders.TryGetValue(font, out var finder))
            finders.Add(font, finder = new GlyphFinder(font, Language, faces ??= new FontFaces()));
        return finder;
    }

    public void Add(IGlyphUser user) => users.Add(user);

    public void Remove(IGlyphUser user) => users.Remove(user);

    /// <summary>Gives every glyph its place before anything is drawn: making room for some may move others.</summary>
    public void RunFrame()
    {
        for (var pass = 0; pass < Passes; pass++)
            for (var i = 0; i < users.Count; i++)
                users[i].PrepareGlyphs();
    }

    /// <summary>To be called when all texts of the frame have their glyphs: draws those that are new.</summary>
    public void EndFrame() => atlas?.DrawMissing();

    private void DrawAnew()
    {
        foreach (var user in users)
            user.LoseGlyphs();
    }
}
