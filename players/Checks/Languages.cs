namespace Pavik.Players;

/// <summary>The languages that the game ships.</summary>
public static class Languages
{
    public static IEnumerable<ELangType> Shipped
        => Enum.GetValues<ELangType>().Where(static language => LangModule.LibraryStatic.HasFlag((LocalELangLibrary)(1 << (int)language)));

    public static void Choose(ELangType language) => FerroxEntry.GetModule<LangModule>().LangType = language;

    /// <summary>Whether it looks different in each of them.</summary>
    public static bool Matter(SceneObject shown)
        => shown.GetComponentInChildren<Text>(includeInactive: true) is not null || shown.GetComponentInChildren<IUILang>(includeInactive: true) is not null;
}
