namespace Pavik.Engine;

/// <summary>What all texts share: the fonts, the language whose forms they take, and the atlas of drawn glyphs.</summary>
internal sealed class TextSystem
{
    // The first pass may remove glyphs of one text to make room for those of another. The second pass then finds new places for them.
    private const int PreparationPassCount = 2;

    private readonly Dictionary<Font, GlyphFinder> glyphFinders = [];
    private readonly List<IGlyphUser> glyphUsers = [];
    private FontFaceCache? fontFaceCache;
    private GlyphAtlas? atlas;

    public GlyphAtlas Atlas => atlas ??= new GlyphAtlas(glyphUsers);

    public Font DefaultFont { get; set; } = DefaultFonts.CreateDefaultFont();

    public string Language
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            glyphFinders.Clear();
            InvalidateAllGlyphs();
        }
    } = "en";

    public TextColors? ColorReplacements
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            InvalidateAllGlyphs();
        }
    }

    public GlyphFinder GetGlyphFinder(Font? font)
    {
        font ??= DefaultFont;
        if (!glyphFinders.TryGetValue(font, out var finder))
            glyphFinders.Add(font, finder = new GlyphFinder(font, Language, fontFaceCache ??= new FontFaceCache()));
        return finder;
    }

    public void AddGlyphUser(IGlyphUser user) => glyphUsers.Add(user);

    public void RemoveGlyphUser(IGlyphUser user) => glyphUsers.Remove(user);

    /// <summary>Gives every glyph its place before anything is drawn: making room for some may move others.</summary>
    public void RunFrame()
    {
        for (var pass = 0; pass < PreparationPassCount; pass++)
            for (var i = 0; i < glyphUsers.Count; i++)
                glyphUsers[i].PrepareGlyphs();
    }

    /// <summary>To be called when all texts of the frame have their glyphs: draws those that are new.</summary>
    public void EndFrame() => atlas?.DrawMissingGlyphs();

    private void InvalidateAllGlyphs()
    {
        foreach (var user in glyphUsers)
            user.InvalidateGlyphs();
    }
}
