namespace Ferrox;

/// <summary>The content of the project's settings file, which names its languages.</summary>
public sealed class ProjectSetting
{
    private const int MaxDefaultLanguage = (int)ELangType.In;
    private const int AllLanguagesMask = -1;
    private const int MaxLanguageMask = 32766;

    public int langLibrary;
    public int defaultLang;

    public ELangType DefaultLang { get; private set; }

    public LocalELangLibrary LangLibrary { get; private set; }

    /// <summary>Applies the language settings of the file if they are valid.</summary>
    public bool VerifyLangValue()
    {
        if (defaultLang is < 0 or > MaxDefaultLanguage)
        {
            CLog.Log("DefaultLang格式错误");
            return false;
        }

        if (langLibrary is 0 or < AllLanguagesMask or > MaxLanguageMask)
        {
            CLog.Log("LangLibrary格式错误" + langLibrary);
            return false;
        }

        DefaultLang = (ELangType)defaultLang;
        LangLibrary = (LocalELangLibrary)langLibrary;
        return true;
    }
}
