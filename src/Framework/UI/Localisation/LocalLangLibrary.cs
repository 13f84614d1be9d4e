namespace Ferrox;

/// <summary>Stores on an object in which languages its texts exist.</summary>
public sealed class LocalLangLibrary : Component
{
    public LocalELangLibrary localLibrary = LocalELangLibrary.ZH_CN;
}
