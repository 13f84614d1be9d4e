namespace Ferrox;

/// <summary>Decides which language the game shows.</summary>
public sealed class LangModule : FerroxModule
{
    /// <summary>What every text is shown in, also before this module runs.</summary>
    public static ELangType LangTypeStatic { get; private set; }

    public override int Priority => ModulePriority.LangModule;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown() => IsInitialized = false;

    /// <summary>Takes the languages that the build carries, and shows its default one.</summary>
    public void SetLocalLangLibrary(LocalELangLibrary langLibrary, ELangType defaultLang)
    {
        GlobalData.localELangLibrary = langLibrary;
        GlobalData.appDefaultLangType = defaultLang;
        LangTypeStatic = defaultLang;
    }
}
