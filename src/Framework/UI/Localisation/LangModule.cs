namespace Ferrox;

/// <summary>Chooses the language of the game, and finds the text or picture for a key in this language.</summary>
public sealed class LangModule : FerroxModule
{
    private const string SavedLanguageKey = "ELangType";
    private const int NoSavedLanguage = -1;
    private const int SimplifiedChineseCode = 1;
    private const int MissingTableErrorCode = 1003;
    private const int EmptyRowErrorCode = 1004;

    private readonly List<string> emptyImageEntry = ["", ""];
    private ELangType langType;
    private ConfigTable<string, LangData>? textTable;
    private ConfigTable<string, ImageData>? imageTable;

    /// <summary>The language of all texts. It is already known before this module runs.</summary>
    public static ELangType LangTypeStatic { get; private set; }

    /// <summary>The language that is used if the player's own language is missing.</summary>
    public static ELangType DefaultLangStatic { get; private set; } = ELangType.EN;

    /// <summary>The languages of this build.</summary>
    public static LocalELangLibrary LibraryStatic { get; private set; }

    /// <summary>The result of the last <see cref="CheckIsChinaPhone"/>. Once it is false, it stays false.</summary>
    public static bool IsChinaPhone { get; private set; } = true;

    public override int Priority => ModulePriority.LangModule;

    /// <summary>The language of the game. Setting it saves the choice, and updates all localised texts and pictures.</summary>
    /// <remarks>If the build does not have the language, the default one is used.</remarks>
    public ELangType LangType
    {
        get => langType;
        set
        {
            if (value == langType)
                return;
            if (!IsLanguageInLibrary(LibraryStatic, value))
            {
                CLog.LangLog("当前选择的语言，本地没有相应的语言库，即将使用默认语言");
                langType = DefaultLangStatic;
                return;
            }

            langType = value;
            Show(value);
            FerroxEntry.GetModule<UIModule>().RefreshLang();
            Preferences.Set(SavedLanguageKey, (int)value);
            Preferences.Save();
            CLog.LangLog("主动设置语言=" + value);
        }
    }

    /// <summary>Chooses the language of the game: the player's own choice, or else the device's language, or else the default one.</summary>
    public static ELangType GetAPPLangType(LocalELangLibrary langLibrary, ELangType defaultLang)
    {
        if (AppSetting.PSetting is { } project && project.VerifyLangValue())
        {
            defaultLang = project.DefaultLang;
            langLibrary = project.LangLibrary;
            CLog.LangLog($"使用工程配置文件里面填写的语言设置：DefaultLang=[{defaultLang}] LangLibrary=[{langLibrary}]");
        }

        DefaultLangStatic = defaultLang;
        LibraryStatic = langLibrary;
        var saved = Preferences.GetInt(SavedLanguageKey, NoSavedLanguage);
        var isChosen = Enum.IsDefined((ELangType)saved);
        CLog.LangLog($"检查APP 是否主动设置过语言=[{isChosen}]");
        if (isChosen)
            CLog.LangLog("APP主动设置的语言:" + saved);
        Show(isChosen ? (ELangType)saved : ChooseDeviceLanguage(langLibrary, defaultLang));
        CLog.LangLog("APP语言环境为:" + LangTypeStatic);
        return LangTypeStatic;
    }

    /// <summary>Whether both the device and the game are set to simplified Chinese.</summary>
    public static bool CheckIsChinaPhone()
    {
        var isRegion = AppInfoManager.Instance.GetSystemLanguage() == SimplifiedChineseCode;
        var isLanguage = LangTypeStatic == ELangType.ZH_CN;
        Log.Info("是否为简体地区：" + isRegion);
        Log.Info("是否为简体语言：" + isLanguage);
        return IsChinaPhone &= isRegion && isLanguage;
    }

    public override void Init(object[] args)
    {
        textTable = new(LogTAG.Lang, "LanguageConfig", "语言表", "设置多语言数据");
        imageTable = new(LogTAG.Lang, "MLanguageImageConfig", "多语言图片表", "设置多语言数据图片");
        FinishInit();
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    /// <summary>Forgets all texts. Until the next start of the module, every text shows its key.</summary>
    public override void Shutdown()
    {
        textTable?.ClearWithoutReload();
        IsInitialized = false;
    }

    /// <summary>Sets the languages of this build and its default language, and chooses one of them.</summary>
    public void SetLocalLangLibrary(LocalELangLibrary langLibrary, ELangType defaultLang)
    {
        GlobalData.appDefaultLangType = defaultLang;
        GlobalData.localELangLibrary = langLibrary;
        langType = GetAPPLangType(langLibrary, defaultLang);
        // Texts that are already on the screen were shown before the language was chosen, so they have to be refreshed.
        FerroxEntry.GetModule<UIModule>().RefreshLang();
        CheckIsChinaPhone();
    }

    /// <summary>The text in the player's language, with real line breaks. If there is no text, the key itself is returned.</summary>
    public string Get(string? key) => Get(key, langType).Replace("\\n", "\n");

    /// <summary>The text as it is in the table, where a line break is written as a backslash and an "n".</summary>
    public string Get(string? key, ELangType lang)
    {
        if (textTable is null)
        {
            ReportManager.Instance.Reportclient_error(MissingTableErrorCode, "多语言集合为空");
            return key ?? "";
        }

        if (key is null || !textTable.TryGet(key, out var row))
            return key ?? "";
        if (row is not null)
            return Enum.IsDefined(lang) ? row[lang] : key;
        ReportManager.Instance.Reportclient_error(EmptyRowErrorCode, "多语言配置为空，当前语种" + lang);
        return key;
    }

    /// <summary>The text with the arguments in the places of {0}, {1} and so on. {0:hunt|hunts} becomes the singular or the plural.</summary>
    /// <remarks>A text that does not fit the arguments is returned unchanged.</remarks>
    public string GetFormat(string? key, ELangType lang, params object?[] args)
    {
        var text = Get(key, lang).Replace("\\n", "\n");
        try
        {
            return string.Format(PluralFormatter.Instance, text, args);
        }
        catch (FormatException)
        {
            CLog.Warning($"The text '{key}' does not fit its {args.Length} arguments, so the game shows it without them.");
            return text;
        }
    }

    /// <inheritdoc cref="GetFormat(string, ELangType, object[])"/>
    public string GetFormat(string? key, params object?[] args) => GetFormat(key, langType, args);

    /// <summary>The names of a sprite and its atlas in the player's language. Both are empty for an unknown key. Null if the language has no picture.</summary>
    public List<string>? GetImageData(string? key) => GetImageData(key, langType);

    /// <inheritdoc cref="GetImageData(string)"/>
    public List<string>? GetImageData(string? key, ELangType lang)
        => key is not null && imageTable?.TryGet(key, out var row) == true && row is not null && Enum.IsDefined(lang) ? row[lang] : emptyImageEntry;

    /// <summary>Reads the table of localised pictures in advance. Otherwise the first such picture would read it.</summary>
    public void LoadImageTable() => imageTable?.Load();

    /// <summary>Uses these texts in place of those of the configuration.</summary>
    public void SetLangData(Dictionary<string, LangData?>? table) => textTable?.ReplaceRows(table);

    /// <summary>Uses these pictures in place of those of the configuration.</summary>
    public void SetImageData(Dictionary<string, ImageData?>? table) => imageTable?.ReplaceRows(table ?? []);

    private static bool IsLanguageInLibrary(LocalELangLibrary library, ELangType lang) => library.HasFlag(GetLibraryFlag(lang));

    private static LocalELangLibrary GetLibraryFlag(ELangType lang) => (LocalELangLibrary)(1 << (int)lang);

    private static void Show(ELangType lang)
    {
        LangTypeStatic = lang;
        Font.TextLanguage = LanguageInfo.GetLanguageTag(lang);
    }

    private static ELangType ChooseDeviceLanguage(LocalELangLibrary langLibrary, ELangType defaultLang)
    {
        var code = AppInfoManager.Instance.GetLocaleLanguageCode();
        CLog.LangLog("系统语言：" + code);
        var found = LanguageInfo.FindLanguage(code);
        if (found is null || found == defaultLang)
            CLog.LangLog("不属于5大语言，使用默认语言：" + defaultLang);
        // For an unknown device language, English is checked and logged, but the result is always the default language.
        var wanted = found ?? ELangType.EN;
        if (IsLanguageInLibrary(langLibrary, wanted))
            return found ?? defaultLang;

        Log.Info($"本地未配置{GetLibraryFlag(wanted)}语言库，准备回退到默认语言库--{defaultLang}");
        var fallback = defaultLang;
        if (wanted == ELangType.ZH_CN && IsLanguageInLibrary(langLibrary, ELangType.ZH_TW))
        {
            Log.Info("本地配置繁体语言库，简体手机使用繁体语言库");
            fallback = ELangType.ZH_TW;
        }

        CLog.LangLog($"本地版本库没有当前语言[{GetLibraryFlag(wanted)}]：回退到默认语言[{fallback}]");
        return fallback;
    }
}
