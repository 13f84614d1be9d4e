namespace Pavik.Players;

/// <summary>Knows the languages that the game ships, and switches between them.</summary>
public static class Languages
{
    public static IEnumerable<ELangType> Shipped
        => Enum.GetValues<ELangType>().Where(static language => LangModule.LibraryStatic.HasFlag((LocalELangLibrary)(1 << (int)language)));

    public static void Choose(ELangType language) => FerroxEntry.GetModule<LangModule>().LangType = language;

    /// <summary>Returns whether the object may look different in another language, because it contains texts or other translated parts.</summary>
    public static bool DependsOnLanguage(SceneObject shown)
        => shown.GetComponentInChildren<Text>(includeInactive: true) is not null || shown.GetComponentInChildren<IUILang>(includeInactive: true) is not null;
}
